/*
 * Makes one attempt to reach the lobby server and decides what follows. Connect starts it and
 * OnConnectResult receives the outcome: success completes NetConnected, while a failure takes
 * stages back and calls DoLogin, or asks the player once the failures reach MostConnects. OnAnswer
 * handles the reply. The failure count lives in HallConnector, so it isn't tied to this object.
 */
namespace Mirevo.Client.App;

/// <summary>Connects to the lobby server.</summary>
sealed class LoginLink(LoginState login)
{
    const int ClosedByServer = 100006;

    /// <summary>Failed attempts before the player is asked whether to go on.</summary>
    const int MostConnects = 3;

    public void Connect()
    {
        var hall = HallConnector.Instance;
        if (!hall.Network.ServerAddr.IsValid)
        {
            login.OnDelayLogin(.3f);
            return;
        }
        login.ShowProcess(false);
        // FailedCnt 0 shows the plain text; after one failure the text names attempt 2.
        login.Window?.ShowLoginPrompt(hall.FailedCnt < 1
            ? Localization.GetText("Login_58") : Localization.GetText("Login_59", hall.FailedCnt + 1), true);
        hall.UpdateSvrAddrInfo();
        hall.Network.WaitConnectResult(OnConnectResult);
    }

    void OnConnectResult(bool connected)
    {
        if (!login.Active)
            return;
        var hall = HallConnector.Instance;
        if (connected)
        {
            login.Complete(eLoginStage.NetConnected);
            hall.ReportSuccess();
            login.Prompt("Login_60", true);
            return;
        }
        hall.ReportFail();
        login.Prompt("Login_61", true);
        // Read before Disconnect, since closing the connection may change the code that picks the
        // dialog's text.
        var code = hall.Network.GetErrorCode;
        hall.Disconnect(0);
        login.Redo(eLoginStage.GetGateAddr | eLoginStage.SelectBetterAddr);
        if (hall.FailedCnt < MostConnects)
        {
            login.DoLogin();
            return;
        }
        if (OrskParam.IsOrskChannel)
            login.RetryConnectCnt.Add();
        UIPopupDialog.Open2(Localization.GetText("Login_11"), Localization.GetText(code == ClosedByServer ? "Login_62" : "Login_12"),
            Localization.GetText("Common_Yes"), Localization.GetText("Common_No"), OnAnswer);
    }

    public void OnAnswer(ButtonType button)
    {
        if (button == ButtonType.Button2)
        {
            login.Window?.ShowLoginButton(true);
            return;
        }
        if (OrskParam.IsOrskChannel)
        {
            // While the limit still runs, the player sees the remaining time and gets the buttons
            // back instead of a new attempt.
            if (login.RetryConnectCnt.LimitRemainTime > 0)
            {
                UIPopupTips.Show(Localization.GetText("Login_56", Util.TimeToString((uint)login.RetryConnectCnt.LimitRemainTime, 2)));
                login.Window?.ShowLoginButton(true);
                return;
            }
            login.RetryConnectCnt.Clear();
        }
        login.DoLogin();
    }
}

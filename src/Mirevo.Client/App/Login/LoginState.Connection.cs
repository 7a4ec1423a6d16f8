/*
 * Prepares and makes the connection to the lobby server in three stages. GetOtherWays loads a list
 * of alternative routes into NetworkProbeMgr, SelectBetterAddr resolves the server's name and has
 * its address probed, and DoNetConnectedState connects. Each stage ends in Complete, partly from
 * callbacks such as OnAddressProbe and OnConnectResult. Failures raise a counter and call DoLogin
 * again, until a limit is passed and the player is asked.
 */
using System.Collections;
using System.Net;
using System.Net.Sockets;

namespace Mirevo.Client.App;

/// <summary>Finds the best address of the lobby server and connects to it.</summary>
public partial class LoginState
{
    const int ClosedByServer = 100006;

    /// <summary>Failed attempts before the player is asked whether to go on.</summary>
    const int MostConnects = 3;

    int _getAccAddrTimes;
    /// <summary>
    /// Set when the player agrees to try again: if the next download fails too, the stored list is
    /// used.
    /// </summary>
    bool _tagAccUseLocalFile;

    internal void DoGetAccAddrState() => Run(GetOtherWays());

    internal void DoSelectBetterAddrState()
    {
        HallConnector.Instance.Network.CheckConnectFailed();
        Run(SelectBetterAddr());
    }

    internal void DoNetConnectedState()
    {
        var hall = HallConnector.Instance;
        // Without a valid address there is nothing to connect to, so the attempt is put off by .3
        // seconds.
        if (!hall.Network.ServerAddr.IsValid)
        {
            OnDelayLogin(.3f);
            return;
        }
        ShowProcess(false);
        _login?.ShowLoginPrompt(hall.FailedCnt < 1
            ? Localization.GetText("Login_58") : Localization.GetText("Login_59", hall.FailedCnt + 1), true);
        hall.UpdateSvrAddrInfo();
        hall.Network.WaitConnectResult(OnConnectResult);
    }

    IEnumerator GetOtherWays()
    {
        _login?.ShowLoginPrompt(() => Localization.GetText("Login_41") + " 1", false);
        var prober = NetworkProbeMgr.Instance;
        // The list has already been taken, or there is no place to load it from.
        if (prober.TagInited || CdnConfig.DefaultCdns.Length == 0)
        {
            OnGetOtherWays();
            yield break;
        }
        using var request = GateFile.Request(GateFile.OtherWays).Send();
        yield return request;
        if (request.Failure == WebFailure.None)
        {
            TakeOtherWays(request.Text);
            GateFile.Keep(GateFile.OtherWays, request.Bytes);
            OnGetOtherWays();
        }
        else if (_tagAccUseLocalFile)
        {
            _tagAccUseLocalFile = false;
            if (TakeOtherWays(GateFile.GetLocalSvrCfgData(GateFile.OtherWays)))
                OnGetOtherWays();
            else
                RetryOtherWays();
        }
        else if (request.Status != 0)
        {
            // The network works but the list is missing: use the packaged one.
            prober.TagInited = true;
            TakeOtherWays(GateFile.GetLocalSvrCfgData(GateFile.OtherWays));
            Complete(eLoginStage.GetAccAddr);
        }
        else
        {
            PlatformBridge.Instance.SetDownloadFileFailed(request.Address, request.Error, request.Status);
            // Tested before the counter is raised, so from 0 it takes MostFailures + 1 quiet
            // retries before the next failure asks the player.
            if (_getAccAddrTimes > MostFailures)
                AskToRetry(() => (_getAccAddrTimes, _tagAccUseLocalFile) = (0, true));
            else
                RetryOtherWays();
        }
    }

    void RetryOtherWays()
    {
        _getAccAddrTimes++;
        DoLogin();
    }

    void OnGetOtherWays()
    {
        Complete(eLoginStage.GetAccAddr);
        _login?.ShowLoginPrompt(() => Localization.GetText("Login_42") + " 1", false);
    }

    static bool TakeOtherWays(string text)
    {
        // Empty text leaves TagInited as it was, so GetOtherWays will request the list again.
        // Other text sets it, even if reading then returns false.
        if (text == "")
            return false;
        NetworkProbeMgr.Instance.TagInited = true;
        return RecordJson.ReadOver(text, NetworkProbeMgr.Instance.AccCfg);
    }

    IEnumerator SelectBetterAddr()
    {
        var hall = HallConnector.Instance;
        // With no address to compare, the stage is complete at once.
        if (hall.TagUseYunCeng || hall.OriginalSvrAddr == "")
        {
            Complete(eLoginStage.SelectBetterAddr);
            yield break;
        }
        var host = hall.OriginalSvrAddr;
        // A numeric address needs no lookup.
        if (!IPAddress.TryParse(host, out _))
        {
            var lookup = Task.Run(() => Resolve(host)); // a name server may take seconds
            // Lets frames go on during the lookup; Result is read once it is there and doesn't
            // block.
            yield return Wait.Until(() => lookup.IsCompleted);
            host = lookup.Result;
        }
        if (host == "")
        {
            // Connecting will fail on the same name, and tell the player.
            Complete(eLoginStage.SelectBetterAddr);
            yield break;
        }
        // A port that isn't a number gives way to the default one.
        var port = int.TryParse(hall.OriginalSvrPort, out var known) ? known : HallConnector.DefaultPort;
        // The routine ends here without completing the stage; OnAddressProbe does that when the
        // probe answers.
        NetworkProbeMgr.Instance.GetBetterAddress(host, port, 0, OnAddressProbe);
    }

    void OnAddressProbe(string ip, int port)
    {
        HallConnector.Instance.InitSvrAddrInfo($"{ip}:{port}", bOriginal: false);
        Complete(eLoginStage.SelectBetterAddr);
    }

    /// <summary>
    /// Prefers an IPv4 address: from an IPv6 and an IPv4 one it returns the second. With IPv6 alone
    /// it takes the first, and no address or a failed lookup gives an empty string. It runs on a
    /// worker thread, so keep it free of the login's state.
    /// </summary>
    static string Resolve(string host)
    {
        try
        {
            var found = Dns.GetHostAddresses(host);
            return $"{found.FirstOrDefault(address => address.AddressFamily == AddressFamily.InterNetwork) ?? found.FirstOrDefault()}";
        }
        catch (SocketException)
        {
            return "";
        }
    }

    void OnConnectResult(bool connected)
    {
        // The answer may come after this state has been left, and must not move the login on then.
        if (!Active)
            return;
        var hall = HallConnector.Instance;
        if (connected)
        {
            Complete(eLoginStage.NetConnected);
            hall.ReportSuccess();
            Prompt("Login_60", true);
            return;
        }
        hall.ReportFail();
        Prompt("Login_61", true);
        var code = hall.Network.GetErrorCode;
        hall.Disconnect(0);
        // The regions and the address are worked out again, so the next attempt may use another
        // address.
        Redo(eLoginStage.GetGateAddr | eLoginStage.SelectBetterAddr);
        // A count of 1 or 2 tries again without asking; from 3 on, the player decides.
        if (hall.FailedCnt < MostConnects)
        {
            DoLogin();
            return;
        }
        if (OrskParam.IsOrskChannel)
            RetryConnectCnt.Add();
        UIPopupDialog.Open2(Localization.GetText("Login_11"), Localization.GetText(code == ClosedByServer ? "Login_62" : "Login_12"),
            Localization.GetText("Common_Yes"), Localization.GetText("Common_No"), OnBtnConnectRetry);
    }

    public void OnBtnConnectRetry(ButtonType button)
    {
        // The second button declines: no new attempt starts, and the login buttons return.
        if (button == ButtonType.Button2)
        {
            _login?.ShowLoginButton(true);
            return;
        }
        if (OrskParam.IsOrskChannel)
        {
            if (RetryConnectCnt.LimitRemainTime > 0)
            {
                UIPopupTips.Show(Localization.GetText("Login_56", Util.TimeToString((uint)RetryConnectCnt.LimitRemainTime, 2)));
                _login?.ShowLoginButton(true);
                return;
            }
            RetryConnectCnt.Clear();
        }
        DoLogin();
    }
}

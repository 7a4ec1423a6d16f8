using static Mirevo.Client.App.eLoginStage;

namespace Mirevo.Client.App;

/// <summary>Updates program, resources and tables before the player logs in.</summary>
public partial class LoginState
{
    /// <summary>The server has been asked, and its answer takes a moment: time to read something that is needed after the login.</summary>
    public static readonly Signal Waits = new();

    internal void DoResCombineState()
    {
        if (!ResManager.Instance.ProcessResCombine(OnResCombine))
            Complete(ResCombine);
    }

    internal void DoResExtractState()
    {
        if (ResManager.Instance.ProcessResExtract(OnResExtract))
            _needRelogin = true;
        else if (ResManager.IsResVerOutOfDate())
            AskForRoom();
        else
            Complete(ResExtract);
    }

    /// <summary>Without a record of what is installed, the game would ask for a download that nobody offers.</summary>
    void AskForRoom() =>
        UIPopupDialog.OpenYesNo("", Localization.GetText("Login_NoRoom", Utility.PersistentDataPath), button =>
        {
            if (button == ButtonType.Yes)
                DoLogin();
            else
                AppUtil.ForceExit();
        });

    internal void DoApkUpdateState()
    {
        ShowProcess(false);
        Prompt("Login_19");
        ResManager.Instance.ProcessApkUpdate(OnApkUpdate);
    }

    internal void DoResUpdateState()
    {
        ShowProcess(false);
        Prompt("Login_25");
        ResManager.Instance.ProcessResUpdate(OnResUpdate);
        Waits.Invoke();
    }

    internal void DoConfigUpdateState()
    {
        ShowProcess(false);
        Prompt("Login_69");
        TableUpdate.CreateInstance().ProcessConfigUpdate(_OnConfigUpdate);
        Waits.Invoke();
    }

    /// <summary>Deletes everything downloaded and closes the program. The next start downloads it again.</summary>
    public void DoResFix()
    {
        if (ResFixMgr.Instance.CurrentFix is { IsFinishFix: true })
        {
            UIPopupTips.Show(Localization.GetText("Login_67"), 1);
            return;
        }
        ResFixMgr.Instance.Fix(ResFixType.Cache, (total, done, finished) =>
        {
            _login?.OnResourceFix(total, done, finished);
            if (finished)
                AppUtil.ForceExit();
        });
    }

    void OnResCombine(int total, int done, bool finished)
    {
        _login?.OnResourceCombine(total, done, finished);
        if (!finished)
            return;
        _needRelogin = true;
        Complete(ResCombine);
    }

    void OnResExtract(long total, long extracted, bool finished)
    {
        _login?.OnResourceExtract(total, extracted, finished);
        if (!finished)
            return;
        var resources = ResManager.Instance;
        if (resources.PostExtractNeedCombine)
        {
            resources.PostExtractNeedCombine = false;
            Redo(ResCombine);
        }
        Complete(ResExtract);
    }

    void OnApkUpdate(eResUpdateState state, ulong total, ulong current, object? other)
    {
        switch (state)
        {
            case eResUpdateState.Finish:
                UpdateTimeoutCnt.Clear();
                Complete(ApkUpdated);
                ShowProcess(false);
                break;
            case eResUpdateState.CheckTimeOut:
                OnCheckTimeOut();
                break;
            case eResUpdateState.NewAddress:
                UpdateTimeoutCnt.Clear();
                if (other != null)
                {
                    HallConnector.Instance.InitSvrAddrInfo($"{other}".Trim(), bOriginal: true);
                    HallConnector.Instance.Disconnect(0);
                }
                Reconnect();
                break;
            case eResUpdateState.Disconnect:
                Reconnect();
                break;
            default:
                _login?.OnApkUpdate(state, total, current);
                break;
        }
    }

    void OnResUpdate(eResUpdateState state, long total, long current)
    {
        switch (state)
        {
            case eResUpdateState.Finish:
                UpdateTimeoutCnt.Clear();
                _login?.OnResourceUpdate(state, total, current);
                ShowProcess(false);
                Complete(ResUpdated);
                break;
            case eResUpdateState.Logout:
                UpdateTimeoutCnt.Clear();
                _needRelogin = true;
                ShowProcess(false);
                Complete(ResUpdated);
                break;
            case eResUpdateState.CheckTimeOut or eResUpdateState.ListFileFailed:
                OnCheckTimeOut();
                break;
            case eResUpdateState.NeedExtract:
                Redo(ResExtract);
                DoLogin();
                break;
            case eResUpdateState.Disconnect:
                Reconnect();
                break;
            default:
                _login?.OnResourceUpdate(state, total, current);
                break;
        }
    }

    void _OnConfigUpdate(EConfigUpdateState state, string tips, bool needRelogin)
    {
        _login?.ShowLoginPrompt(tips, false);
        if (state != EConfigUpdateState.Finish)
            return;
        _needRelogin = needRelogin;
        Complete(ConfigUpdated);
    }

    /// <summary>Asks again over a new connection, unless the server has failed to answer too often.</summary>
    void OnCheckTimeOut()
    {
        UpdateTimeoutCnt.Add();
        HallConnector.Instance.Disconnect(0);
        Redo(NetConnected);
        if (!TellBlocked(UpdateTimeoutCnt))
            DoLogin();
    }

    void Reconnect()
    {
        Redo(NetConnected);
        DoLogin();
    }

    /// <returns>Whether the player has to wait, and was told how long.</returns>
    bool TellBlocked(LoginStateCnt failures)
    {
        if (failures.LimitRemainTime < 1 || _login == null)
            return false;
        _login.ShowLoginButton(true);
        UIPopupTips.Show($"{Localization.GetText("Login_57")}({Util.TimeToString((uint)failures.LimitRemainTime, 2)})");
        Prompt("Login_57", true);
        return true;
    }

    void Prompt(string key, bool bIos = false) => _login?.ShowLoginPrompt(() => Localization.GetText(key), bIos);
}

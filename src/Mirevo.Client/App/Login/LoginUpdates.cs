/*
 * Each public step starts a job in a manager and returns; the job's callback passes progress to
 * the login window and ends the step with login.Complete. A callback that needs an earlier step
 * again marks it with login.Redo, and most of these then call login.DoLogin to run the login
 * again. All lasting state is in the LoginState passed in: NeedsRestart collects whether a restart
 * is due, and UpdateTimeoutCnt counts timeouts of the program and resource updates together.
 */
using static Mirevo.Client.App.eLoginStage;

namespace Mirevo.Client.App;

/// <summary>Updates program, resources and tables before the player logs in.</summary>
sealed class LoginUpdates(LoginState login)
{
    public void Combine()
    {
        // The step is completed here only if ProcessResCombine returns false. Otherwise
        // OnResCombine completes it with the finished report.
        if (!ResManager.Instance.ProcessResCombine(OnResCombine))
            login.Complete(ResCombine);
    }

    public void Extract()
    {
        // True leaves the completion to OnResExtract. On false, the installed version decides: if
        // it is out of date the player is asked and the step stays incomplete, otherwise it is
        // completed at once.
        if (ResManager.Instance.ProcessResExtract(OnResExtract))
            login.NeedsRestart = true;
        else if (ResManager.IsResVerOutOfDate())
            AskForRoom();
        else
            login.Complete(ResExtract);
    }

    public void UpdateProgram()
    {
        login.ShowProcess(false);
        login.Prompt("Login_19");
        ResManager.Instance.ProcessApkUpdate(OnApkUpdate);
    }

    public void UpdateResources()
    {
        login.ShowProcess(false);
        login.Prompt("Login_25");
        ResManager.Instance.ProcessResUpdate(OnResUpdate);
        LoginState.Waits.Invoke();
    }

    public void UpdateTables()
    {
        login.ShowProcess(false);
        login.Prompt("Login_69");
        TableUpdate.CreateInstance().ProcessConfigUpdate(OnTables);
        LoginState.Waits.Invoke();
    }

    /// <summary>Deletes everything downloaded and closes the program. The next start downloads it again.</summary>
    public void Repair()
    {
        // A fix that has already finished isn't started again. A null CurrentFix doesn't match the
        // pattern, so the first repair goes on to Fix.
        if (ResFixMgr.Instance.CurrentFix is { IsFinishFix: true })
        {
            UIPopupTips.Show(Localization.GetText("Login_67"), 1);
            return;
        }
        ResFixMgr.Instance.Fix(ResFixType.Cache, (total, done, finished) =>
        {
            // The window may be gone while the fix runs, so progress is dropped then, but the
            // program still closes at the end.
            login.Window?.OnResourceFix(total, done, finished);
            if (finished)
                AppUtil.ForceExit();
        });
    }

    /// <summary>Without a record of what is installed, the game would ask for a download that nobody offers.</summary>
    void AskForRoom() =>
        UIPopupDialog.OpenYesNo("", Localization.GetText("Login_NoRoom", Utility.PersistentDataPath), button =>
        {
            // Yes starts the login again without completing ResExtract here; the other button
            // closes the program.
            if (button == ButtonType.Yes)
                login.DoLogin();
            else
                AppUtil.ForceExit();
        });

    void OnResCombine(int total, int done, bool finished)
    {
        login.Window?.OnResourceCombine(total, done, finished);
        if (!finished)
            return;
        // Set before Complete, so that whatever Complete runs already sees it.
        login.NeedsRestart = true;
        login.Complete(ResCombine);
    }

    void OnResExtract(long total, long extracted, bool finished)
    {
        login.Window?.OnResourceExtract(total, extracted, finished);
        if (!finished)
            return;
        var resources = ResManager.Instance;
        // The flag is cleared as it is used, so one extraction asks for one combine. ResCombine is
        // marked for repeating before ResExtract is completed, so the login can't move on without
        // it.
        if (resources.PostExtractNeedCombine)
        {
            resources.PostExtractNeedCombine = false;
            login.Redo(ResCombine);
        }
        login.Complete(ResExtract);
    }

    void OnApkUpdate(eResUpdateState state, ulong total, ulong current, object? other)
    {
        switch (state)
        {
            case eResUpdateState.Finish:
                login.UpdateTimeoutCnt.Clear();
                login.Complete(ApkUpdated);
                login.ShowProcess(false);
                break;
            case eResUpdateState.CheckTimeOut:
                OnCheckTimeOut();
                break;
            // A new address has to be stored and the old connection dropped before Reconnect, or
            // the login would go on with the old server. If no address came along, both are
            // skipped and only the login is repeated.
            case eResUpdateState.NewAddress:
                login.UpdateTimeoutCnt.Clear();
                if (other != null)
                {
                    HallConnector.Instance.InitSvrAddrInfo($"{other}".Trim(), bOriginal: true);
                    HallConnector.Instance.Disconnect(0);
                }
                Reconnect();
                break;
            // A lost connection isn't counted as a timeout, so it can't lead to TellBlocked.
            case eResUpdateState.Disconnect:
                Reconnect();
                break;
            default:
                login.Window?.OnApkUpdate(state, total, current);
                break;
        }
    }

    void OnResUpdate(eResUpdateState state, long total, long current)
    {
        switch (state)
        {
            case eResUpdateState.Finish:
                login.UpdateTimeoutCnt.Clear();
                login.Window?.OnResourceUpdate(state, total, current);
                login.ShowProcess(false);
                login.Complete(ResUpdated);
                break;
            // Ends the step like Finish, but also asks for a restart and sends no last report to
            // the window.
            case eResUpdateState.Logout:
                login.UpdateTimeoutCnt.Clear();
                login.NeedsRestart = true;
                login.ShowProcess(false);
                login.Complete(ResUpdated);
                break;
            // A list file that couldn't be fetched counts towards the same limit as a timeout.
            case eResUpdateState.CheckTimeOut or eResUpdateState.ListFileFailed:
                OnCheckTimeOut();
                break;
            // ResUpdated isn't completed here: the login runs again from the extraction and comes
            // back to this update later.
            case eResUpdateState.NeedExtract:
                login.Redo(ResExtract);
                login.DoLogin();
                break;
            case eResUpdateState.Disconnect:
                Reconnect();
                break;
            default:
                login.Window?.OnResourceUpdate(state, total, current);
                break;
        }
    }

    void OnTables(EConfigUpdateState state, string tips, bool needRelogin)
    {
        login.Window?.ShowLoginPrompt(tips, false);
        // Tips are shown for every report, but needRelogin counts only in the final one.
        if (state != EConfigUpdateState.Finish)
            return;
        login.NeedsRestart = needRelogin;
        login.Complete(ConfigUpdated);
    }

    /// <summary>Asks again over a new connection, unless the server has failed to answer too often.</summary>
    void OnCheckTimeOut()
    {
        // Counted before TellBlocked looks at the counter, so this timeout is included.
        // NetConnected is marked for repeating in both cases; if TellBlocked returns true, no new
        // login is started from here.
        login.UpdateTimeoutCnt.Add();
        HallConnector.Instance.Disconnect(0);
        login.Redo(NetConnected);
        if (!login.TellBlocked(login.UpdateTimeoutCnt))
            login.DoLogin();
    }

    void Reconnect()
    {
        login.Redo(NetConnected);
        login.DoLogin();
    }
}

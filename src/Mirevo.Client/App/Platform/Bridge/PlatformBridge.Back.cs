namespace Mirevo.Client.App;

/// <summary>The back key, if no window wants it: leaves the tutorial, or quits the game.</summary>
public partial class PlatformBridge
{
    /// <inheritdoc cref="BackKey.Add"/>
    public static void AddEscapeKeyCB(Action cb)
    {
        CreateInstance(); // whoever comes first wakes the bridge, which offers to quit when all windows are closed
        BackKey.Add(cb);
    }

    /// <inheritdoc cref="BackKey.Remove"/>
    public static void RemoveEscapeKeyCB(Action cb) => BackKey.Remove(cb);

    void GoBack()
    {
        if (BattleLoadingState2.IsInstanceActive)
            return;
        if (OnlineState.InMatch)
            AskToLeaveGuide();
        else if (!UIPopupDialog.IsVisable)
            TryExit();
    }

    /// <summary>Some hosts ask the player themselves; otherwise the game does.</summary>
    public void TryExit()
    {
        try
        {
            if (HostApi.Flag(HostCalls.doExit, ""))
                return;
        }
        catch (HostCallException exception)
        {
            Log.Warning(exception.Message);
        }
        OpenExitDialog();
    }

    public void OpenExitDialog() => UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("Exit_0"),
        Localization.GetText("Common_Ok"), Localization.GetText("Common_Cancel"), OnConfirmQuit);

    static void OnConfirmQuit(ButtonType btn)
    {
        if (btn == ButtonType.Button1)
            AppUtil.ForceExit();
    }

    /// <summary>The back key only leaves the tutorial. Other matches have their own buttons for that.</summary>
    static void AskToLeaveGuide()
    {
        if (!GuideManager.IsGuide)
            return;
        AudioManager.Instance.PlaySound("Sound/UI/leavecheeseboard", 1, AudioGroupType.Effect);
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("Battle_GuideFinish_1"),
            Localization.GetText("Battle_GuideFinish_2"), Localization.GetText("Battle_GuideFinish_3"), button =>
            {
                if (button == ButtonType.Button1)
                    GuideManager.Instance.LeaveGuide();
            });
    }

    void onExitSuccess(string result) => AppUtil.ForceExit();

    void onExitFailed(string result) { }
}

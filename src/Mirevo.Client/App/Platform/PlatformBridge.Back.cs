namespace Mirevo.Client.App;

/// <summary>The key that leads back: out of a window, a lesson, the game.</summary>
public partial class PlatformBridge
{
    /// <summary>Of the windows that show, the latest last.</summary>
    readonly List<Action> _keyEscapeCBs = [];

    /// <summary>A window adds what closes it when it appears. One that is there already keeps its place.</summary>
    public static void AddEscapeKeyCB(Action cb)
    {
        var callbacks = Instance._keyEscapeCBs;
        if (!callbacks.Contains(cb))
            callbacks.Add(cb);
    }

    /// <summary>Windows also disappear while the game ends, when nobody listens any more.</summary>
    public static void RemoveEscapeKeyCB(Action cb)
    {
        if (HasInstance)
            Instance._keyEscapeCBs.Remove(cb);
    }

    protected override void HookLateUpdate()
    {
        if (Input.BackPressed)
            GoBack();
    }

    internal void GoBack()
    {
        if (_keyEscapeCBs is [.., var latest])
            latest();
        else if (BattleLoadingState2.IsInstanceActive)
            return;
        else if (BattleState2.IsInstanceActive)
            AskToLeaveGuide();
        else if (!UIPopupDialog.IsVisable)
            TryExit();
    }

    /// <summary>Lets the host ask, or asks itself.</summary>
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

    /// <summary>Only the lesson can be left by the key; a match is left by its own buttons.</summary>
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

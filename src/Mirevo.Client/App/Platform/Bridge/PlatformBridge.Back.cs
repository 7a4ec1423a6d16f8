namespace Mirevo.Client.App;

/// <summary>The back key, if no window wants it: tells the match, or quits the game.</summary>
public partial class PlatformBridge
{
    /// <summary>The back key was pressed in a match, where it doesn't quit the game.</summary>
    public static readonly Signal BackInMatch = new();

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
        if (OnlineState.InMatch)
            BackInMatch.Invoke();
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

    void onExitSuccess(string result) => AppUtil.ForceExit();

    void onExitFailed(string result) { }
}

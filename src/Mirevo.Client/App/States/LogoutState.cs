namespace Mirevo.Client.App;

/// <summary>
/// Clears everything that belongs to the player and returns to the login. The order matters: connections close before the managers that
/// use them are cleared, and windows before their pictures are unloaded.
/// </summary>
public class LogoutState : GameStateSingleton<LogoutState>
{
    /// <summary>All windows are closed. Who keeps figures or scenes gives them up before their pictures go.</summary>
    public static readonly Signal Emptying = new();

    /// <param name="arg">True to install downloaded resources.</param>
    public override void OnEnterState(object? arg)
    {
        try
        {
            Empty();
            if (arg is true)
                TakeNewResources();
            FunctionSkip.ListSkipName.Clear();
            PlatformBridge.Instance.TagNeedLogout = false;
        }
        catch (Exception exception)
        {
            LogHandler.Instance.AddException(exception);
        }
        ParentFsm!.EnterState(LoginState.Name);
    }

    public override void OnLeaveState() { }

    /// <summary>Nothing of the player is left.</summary>
    public static void Empty()
    {
        ForgetPlayer();
        CloseWindows();
        HallConnector.Instance.ClearSession();
        PlayerData.Logout();
    }

    static void ForgetPlayer()
    {
        RecordMgr.Instance.SetAccount("");
        HallConnector.Instance.Disconnect(0);
        BattleConnector.Instance.Disconnect();
        BattleConnector.Instance.LoginParam = null;
        PlayerData.BeginLogout();
        SelfPlayerInfo.PhoneNumber = "";
        SelfPlayerInfo.Logout();
    }

    static void CloseWindows()
    {
        UIMenuManager.CloseAll();
        UIAtlasManager.Instance.UnLoadAll();
        ABLoader.Instance.UnloadAllAssets();
        EngineResLoader.UnloadAllAsset();
        AutoDestroyManager.ClearAll();
        SceneObjectPoolMgr.ClearAll();
        Emptying.Invoke();
        AudioManager.Instance?.Clear();
        ABLoader.Instance.UnloadAllAssets(); // also what the backdrop has used
    }

    static void TakeNewResources()
    {
        ABLoaderVersion.Instance.ClearAbEntry();
        ResManager.Instance.MoveTempResAndMap(false);
        ABLoader.Instance.Reload();
        UIAtlasManager.Instance.Load();
    }
}

namespace Mirevo.Client.App;

/// <summary>
/// Clears everything that belongs to the player and returns to the login. The order matters: connections close before the managers that
/// use them are cleared, and windows before their pictures are unloaded.
/// </summary>
public class LogoutState : GameStateSingleton<LogoutState>
{
    /// <param name="arg">True to install downloaded resources.</param>
    public override void OnEnterState(object? arg)
    {
        UIPopupFaceTexture.LoginShowed = UIPopupFaceVideo.LoginShowed = false;
        UIHallActNotice.LoginShowed = UIPopupActPage.LoginShowed = false;
        TournamentMgr.TournamentStartTipsLoggedUnOpen = false;
        try
        {
            ForgetPlayer();
            CloseWindows();
            ForgetManagers();
            if (arg is true)
                TakeNewResources();
            ShaderLab.Reload();
            SkinHelper.Reset();
            FunctionSkip.DicSkipData.Clear();
            FunctionSkip.ListSkipName.Clear();
            PlatformBridge.Instance.TagNeedLogout = false;
        }
        catch (Exception exception)
        {
            LogHandler.Instance.AddException(exception);
        }
        ParentFsm!.EnterState(LoginState.Name);
    }

    public override void OnLeaveState() => UIPopupPhoneNumBind.TagLoginShowed = false;

    static void ForgetPlayer()
    {
        ComposeGoodsManager.DestroyInstance();
        ChessSkinManager.DestroyInstance();
        ChessCardResManager.DestroyInstance();
        RecordMgr.Instance.SetAccount("");
        HallConnector.Instance.Disconnect(0);
        BattleConnector.Instance.Disconnect();
        BattleConnector.Instance.LoginParam = null;
        EmailDataMgr.Instance.Clear();
        ChatMgr.Instance.Logout();
        SelfPlayerInfo.PhoneNumber = "";
        FriendsDataMgr.Instance.Clear();
        NoticeManager.Instance.Clear();
        PvpStatusManager.Instance.ClearPvpStatusData();
        SelfPlayerInfo.Logout();
    }

    static void CloseWindows()
    {
        UIMenuManager.CloseAll();
        UIAtlasManager.Instance.UnLoadAll();
        ABLoader.Instance.UnloadAllAssets();
        EngineResLoader.UnloadAllAsset();
        SkinUtility.Clear();
        AutoDestroyManager.ClearAll();
        SceneObjectPoolMgr.ClearAll();
        PoolResProcessor.Clear(false);
        AudioManager.Instance?.Clear();
        PayManager.ClearPayInfo();
        CitySceneManager.DestroyInstance();
    }

    static void ForgetManagers()
    {
        HallConnector.Instance.ClearSession();
        ABLoader.Instance.UnloadAllAssets();
        ChessSkinManager.Instance._ClearChessSkinSeriesDatas();
        ActivityManager.Instance.Logout();
        FormationRecommendManager.Instance.Clear();
        GuildManager.Instance.Logout();
        CEventManager.Instance.Logout();
        ModeMgr.Instance.Logout();
        PlayerData.Logout();
    }

    static void TakeNewResources()
    {
        ABLoaderVersion.Instance.ClearAbEntry();
        ResManager.Instance.MoveTempResAndMap(false);
        ABLoader.Instance.Reload();
        UIAtlasManager.Instance.Load();
    }
}

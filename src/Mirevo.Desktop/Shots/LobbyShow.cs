namespace Mirevo.Desktop;

/// <summary>The lobby with sample data of an experienced player, without a server.</summary>
static class LobbyShow
{
    static StackFsm? _screens;

    public static void Build() => Build(static () => { });

    /// <summary>The same player returns from a ranked match.</summary>
    public static void BuildAfterMatch() => Build(static () => ResultSamples.ComeFromMatch(PVPMODE.MirevoRank, 0));

    static void Build(Action beforeLobby)
    {
        BuiltInContent.Open(Utility.StreamingAssetsPath);
        GlyphStore.TimePerFrame = double.MaxValue;
        Boot.CreateManagers();
        PlatformBridge.Instance.CurrentChannelId = (int)CHANELTYPE.Sv; // guests can't do everything
        SelfPlayerInfo.Login(SampleLogin.Create());
        beforeLobby();
        _screens = StackFsm.CreateSingleton<OnlineStateAttribute>(HallState.Name);
        _screens.EnterState(HallState.Name);
    }

    /// <summary>Nothing stays of who was shown, as after a logout: the next picture may be of another lobby.</summary>
    public static void Leave()
    {
        _screens?.LeaveCurrentState();
        _screens = null;
        LogoutState.Empty();
    }
}

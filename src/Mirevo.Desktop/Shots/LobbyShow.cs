namespace Mirevo.Desktop;

/// <summary>The lobby with sample data of an experienced player, without a server.</summary>
static class LobbyShow
{
    public static void Build()
    {
        BuiltInContent.Open(Utility.StreamingAssetsPath);
        GlyphStore.TimePerFrame = double.MaxValue;
        Boot.CreateManagers();
        SelfPlayerInfo.Login(SampleLogin.Create());
        StackFsm.CreateSingleton<OnlineStateAttribute>(HallState.Name).EnterState(HallState.Name);
    }
}

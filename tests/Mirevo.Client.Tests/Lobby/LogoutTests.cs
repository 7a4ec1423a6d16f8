namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public class LogoutTests
{
    /// <summary>Some managers need the player's windows to forget, others would fill the windows once more.</summary>
    [Fact]
    public void ManagersForgetThePlayerInTheirOrder()
    {
        using var lobby = new LobbyGame(login => (login.Extra.NewPlayerGuideFlag, login.Extra.ObservePrivilege) = (4, OBSERVEPRIVILEGE.ObserveNone));
        Assert.Equal((4u, OBSERVEPRIVILEGE.ObserveNone), (GuideMgr.Instance.NewPlayerGuideFlag, SpectatorMgr.Instance.SpectatorSetting));
        ModeMgr.Instance.UnlockMode.Add(PVPMODE.Melee);
        var whenWindowsClose = (Collections: true, Modes: 0);
        UIHallMain.Instance.Node.Add<Closing>().Told = () => whenWindowsClose = (ChessCardResManager.HasInstance, ModeMgr.Instance.UnlockMode.Count);

        var states = new Fsm();
        states.RegisterState(LogoutState.CreateInstance());
        states.EnterState(LogoutState.Name);
        Assert.Equal((false, 1), whenWindowsClose);
        Assert.Equal((0u, 0), (GuideMgr.Instance.NewPlayerGuideFlag, ModeMgr.Instance.UnlockMode.Count));
        LogoutState.DestroyInstance();
    }
}

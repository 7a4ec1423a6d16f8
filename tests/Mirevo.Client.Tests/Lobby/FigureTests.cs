namespace Mirevo.Client.Tests.Lobby;

/// <summary>The player's figure on the table.</summary>
[Collection(nameof(Game))]
public class FigureTests
{
    static readonly Vector2 _figure = new(667, 400), _startButton = new(1150, 160);

    static CRoleObjectSceneHall Own => CitySceneManager.Instance.playersModels[0]!;

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)] // what begins on a control stays there
    public void ItTurnsUnderTheFinger(bool beginsOnFigure, bool turns)
    {
        using var lobby = new LobbyGame();
        var before = Own.Transform!.Angles;
        lobby.Content.Touch(TouchPhase.Began, beginsOnFigure ? _figure : _startButton);
        for (var i = 0; i < 10; i++)
        {
            lobby.Content.Touch(TouchPhase.Moved, _figure + new Vector2(i * 4, 0));
            lobby.Run(.05f);
        }
        Assert.Equal(turns, Own.Transform!.Angles != before);
    }

    /// <summary>A lost connection ends with a new login, and that brings a new record of the player.</summary>
    [Fact]
    public void ItFollowsThePlayerAfterAnotherLogin()
    {
        using var lobby = new LobbyGame();
        LobbyGame.Login();
        var figure = Own.Transform!;
        SelfPlayerInfo.PlayerInfo.NotifySkinChange();
        Assert.NotSame(figure, Own.Transform);
        Assert.False(figure is { IsDestroyed: false, ActiveInTree: true });
    }

    /// <summary>Two others keep a single player company. They stand where the team does.</summary>
    [Fact]
    public void ATeamHasTheTableForItself()
    {
        using var lobby = new LobbyGame();
        ModeMgr.Instance.SetCurrentMode(PVPMODE.Mirevo);
        lobby.Run(.1f);
        Assert.Equal((true, 2), (IsCompanyThere(), Markers().Length));
        var alone = Markers()[^1];

        TeamManager.Instance.CreateTeam(1, PVPMODE.Mirevo, "");
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = 1, Id = "pim" });
        lobby.Run(.1f);
        Assert.False(IsCompanyThere());
        Assert.NotEqual(alone, Assert.Single(Markers()));
        Assert.Equal(2, CountFigures());

        HallConnector.Instance.Network.Pretend(CSMsgID.NtfPlayerLeaveTeam, new CSNtfPlayerLeaveTeam { TeamId = 1, Id = "pim" });
        lobby.Run(.1f);
        TeamManager.Instance.NotifyTeamMemberInfoChangeNotify("pim"); // was asked for while the team was there
        Assert.Equal((true, 2, 1), (IsCompanyThere(), Markers().Length, CountFigures()));

        static int CountFigures() => CitySceneManager.Instance.playersModels.Count(figure => figure != null);
        static bool IsCompanyThere() =>
            Scenes.Roots.SelectMany(root => root.GetAllBelow<SceneAir>()).Single().Node.Find(SceneTemplate.Company)!.ActiveInTree;
        static Vector3[] Markers() => [.. UIHead.Instance.Node.GetAllBelow<UIHeadPosAdd>().Select(marker => marker.Node.LocalPosition)];
    }
}

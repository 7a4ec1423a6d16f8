using System.Numerics;

namespace Mirevo.Client.Tests.Lobby;

/// <summary>The player's figure on the table.</summary>
[Collection(nameof(Game))]
public class FigureTests
{
    static readonly Vector2 figure = new(667, 400), startButton = new(1150, 160);

    static CRoleObjectSceneHall Own => CitySceneManager.Instance.playersModels[0]!;

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)] // what begins on a control stays there
    public void ItTurnsUnderTheFinger(bool beginsOnFigure, bool turns)
    {
        using var lobby = new LobbyGame();
        var before = Own.Transform!.Angles;
        lobby.Content.Touch(TouchPhase.Began, beginsOnFigure ? figure : startButton);
        for (var i = 0; i < 10; i++)
        {
            lobby.Content.Touch(TouchPhase.Moved, figure + new Vector2(i * 4, 0));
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
}

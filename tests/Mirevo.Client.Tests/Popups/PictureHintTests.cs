namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class PictureHintTests : IDisposable
{
    readonly LobbyGame lobby = new();

    public void Dispose() => lobby.Dispose();

    static string? Hint => UIPictureHint.IsVisable ? UIPictureHint.Instance.Msg.Content : null;

    [Fact]
    public void AMouseThatRestsOnAPictureLearnsWhatItDoes()
    {
        lobby.Run(1);
        var menu = GameContent.MiddleOf(lobby.Find("CitySwitchButton"));
        RestOn(GameContent.MiddleOf(lobby.Find("CityFriendButton")));
        Assert.Equal(Localization.GetText("Hint_icon_friends"), Hint);
        RestOn(menu);
        Assert.Equal(Localization.GetText("Hint_icon_settings"), Hint);
        RestOn(GameContent.MiddleOf(lobby.Find("CityGuildPanel")));
        Assert.Null(Hint); // its name is written below it
        RestOn(menu);
        Assert.NotNull(Hint);
        lobby.Find("CitySwitchButton").SetActive(false);
        lobby.Run(.1f);
        Assert.Null(Hint);
        Assert.Empty(lobby.Content.Complaints);
    }

    void RestOn(Vector2 place)
    {
        Input.Send(InputEvent.PointerAt(place));
        lobby.Run(1);
    }
}

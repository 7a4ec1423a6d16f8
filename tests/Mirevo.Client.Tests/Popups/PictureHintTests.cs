namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class PictureHintTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    static string? Hint => UIPictureHint.IsVisable ? UIPictureHint.Instance.Msg.Content : null;

    [Fact]
    public void AMouseThatRestsOnAPictureLearnsWhatItDoes()
    {
        _lobby.Run(1);
        var menu = GameContent.MiddleOf(_lobby.Find("CitySwitchButton"));
        RestOn(GameContent.MiddleOf(_lobby.Find("CityFriendButton")));
        Assert.Equal(Localization.GetText("Hint_icon_friends"), Hint);
        RestOn(menu);
        Assert.Equal(Localization.GetText("Hint_icon_settings"), Hint);
        RestOn(GameContent.MiddleOf(_lobby.Find("CityGuildPanel")));
        Assert.Null(Hint); // its name is written below it
        RestOn(menu);
        Assert.NotNull(Hint);
        _lobby.Find("CitySwitchButton").SetActive(false);
        _lobby.Run(.1f);
        Assert.Null(Hint);
        Assert.Empty(_lobby.Content.Complaints);
    }

    [Fact]
    public void TheBackOfAModeSaysHowItTurns()
    {
        UIHallSelectMode.OpenUI();
        _lobby.Run(1);
        var card = UIHallSelectMode.Instance.Node.GetAllBelow<UISelectModeGameItem>().First(static card => card.BtnTips.ActiveInTree);
        _lobby.Content.Click(card.BtnTips);
        _lobby.Run(1);
        RestOn(GameContent.MiddleOf(card.Get("BtnRule")!));
        Assert.Equal(Localization.GetText("Hint_TurnCard"), Hint);
    }

    /// <summary>Whoever reads what one button does may press the next one.</summary>
    [Theory]
    [InlineData(nameof(UIHallMall), "imgAddDonuts")]
    [InlineData(nameof(UIGuildSelectLogo), "FormerLogo")]
    public void AHintLeavesWhatStandsBesideItsButtonFree(string window, string name)
    {
        WindowSamples[] samples = [new MallSamples(), new GuildSamples()];
        samples.SelectMany(few => few.All).Single(sample => sample.Key == window).Value();
        _lobby.Run(2);
        var button = _lobby.Find(name);
        RestOn(GameContent.MiddleOf(button));
        Assert.NotNull(Hint);
        var (hint, row) = (HeightsOf(UIPictureHint.Instance.Body), HeightsOf((RectNode)button));
        Assert.True(hint.Low >= row.High || hint.High <= row.Low, $"{hint} is beside {row}");
    }

    static (float Low, float High) HeightsOf(RectNode control)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        control.GetWorldCorners(corners);
        return (corners[0].Y, corners[2].Y);
    }

    void RestOn(Vector2 place)
    {
        Input.Send(InputEvent.PointerAt(place));
        _lobby.Run(1);
    }
}

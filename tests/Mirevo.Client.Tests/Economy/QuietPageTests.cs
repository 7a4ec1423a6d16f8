namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public class QuietPageTests
{
    static readonly WindowSamples[] samples = [new MallSamples(), new EventSamples(), new PassSamples(), new SeasonSamples()];

    /// <summary>Ten seconds in which the player only looks. Clocks may write a text each second.</summary>
    [Theory]
    [InlineData(nameof(UIHallMall))]
    [InlineData(nameof(UIHallMallGeneral))]
    [InlineData(nameof(UIHallMallAwardShow))]
    [InlineData(nameof(UIHallMallScenePreview))]
    [InlineData("UIHallRandomBox.Offer")]
    [InlineData(nameof(UIHallCharge))]
    [InlineData(nameof(UIHallActivity))]
    [InlineData("UIHallActivity.Recruit")]
    [InlineData("UIHallActivityBackflow.Shop")]
    [InlineData(nameof(UIHallSignIn))]
    [InlineData("UIHallBattlePassport-paid")]
    [InlineData(nameof(UIHallSeason))]
    public void NothingIsAllocatedWhileThePlayerLooks(string window)
    {
        const int Frames = 300, MayAllocate = 30;
        using var lobby = new LobbyGame();
        samples.SelectMany(few => few.All).Single(sample => sample.Key == window).Value();
        lobby.Run(15);
        Assert.InRange(lobby.FramesThatAllocate(Frames), 0, MayAllocate);
    }
}

namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class MallPageTests : IDisposable
{
    readonly LobbyGame lobby = new();

    public void Dispose() => lobby.Dispose();

    /// <summary>Ten seconds in which the player only looks. Clocks may write a text each second.</summary>
    [Theory]
    [InlineData(nameof(UIHallMall))]
    [InlineData(nameof(UIHallMallGeneral))]
    [InlineData(nameof(UIHallMallAwardShow))]
    [InlineData(nameof(UIHallMallScenePreview))]
    [InlineData("UIHallRandomBox.Offer")]
    [InlineData(nameof(UIHallCharge))]
    public void NothingIsAllocatedWhileThePlayerLooks(string window)
    {
        const int Frames = 300, MayAllocate = 30;
        new MallSamples().All[window]();
        lobby.Run(15);
        Assert.InRange(lobby.FramesThatAllocate(Frames), 0, MayAllocate);
    }

    /// <summary>The button can be pressed while the number still has the focus.</summary>
    [Fact]
    public void ThePriceFollowsATypedNumber()
    {
        new MallSamples().All[nameof(UIPopupMallBuy)]();
        lobby.Run(1);
        var popup = UIPopupMallBuy.Instance;
        var price = popup.BuyBtn.txtCount;
        Assert.Equal("10,800", price.Content);
        popup.inputCount.Text = "7";
        Assert.Equal("8,400", price.Content);
        popup.inputCount.Text = "9999";
        Assert.Equal(("108,000", "9999"), (price.Content, popup.inputCount.Text));
    }
}

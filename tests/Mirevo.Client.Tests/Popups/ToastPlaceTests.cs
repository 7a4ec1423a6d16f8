namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class ToastPlaceTests : IDisposable
{
    readonly LobbyGame lobby = new();

    public void Dispose() => lobby.Dispose();

    /// <summary>A dialog has its tabs where toasts usually are, a room its buttons at the bottom.</summary>
    [Theory]
    [InlineData(nameof(UIHallMainPlayer)), InlineData(nameof(UISettings)), InlineData(nameof(UICreateRoom)),
        InlineData(nameof(UIHallBag))]
    public void NothingThatCanBePressedLiesBelowAToast(string window)
    {
        if (window == nameof(UICreateRoom))
            new RoomSamples().All[window]();
        else
            FunctionSkip.OpenUI(window, 0);
        lobby.Run(1);
        UIPopupTips.Show("Copied");
        lobby.Run(1);
        Assert.Equal(0, CoveredControls.Below(UIPopupTips.Instance.Bg.RectNode));
    }
}

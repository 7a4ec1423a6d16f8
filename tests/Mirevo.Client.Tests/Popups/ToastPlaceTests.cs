/*
 * Opens one window at a time in a running lobby, shows a toast over it and checks from the toast's
 * rectangle which place it took and that it covers nothing that can be pressed.
 */
namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class ToastPlaceTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>A dialog has its tabs where toasts usually are, a room its buttons at the bottom.</summary>
    [Theory]
    [InlineData(nameof(UIHallMainPlayer), true)]
    [InlineData(nameof(UISettings), true)]
    [InlineData(nameof(UICreateRoom), false)]
    [InlineData(nameof(UIHallBag), true)]
    public void NothingThatCanBePressedLiesBelowAToast(string window, bool isLow)
    {
        if (window == nameof(UICreateRoom))
            new RoomSamples().All[window]();
        else
            FunctionSkip.OpenUI(window, 0);
        _lobby.Run(1);
        UIPopupTips.Show("Copied");
        _lobby.Run(1);
        var toast = UIPopupTips.Instance.Bg.RectNode;
        // A pivot at height 0 marks the low place; both values are compared at once.
        Assert.Equal((isLow, 0f), (toast.Pivot.Y == 0, CoveredControls.Below(toast)));
    }
}

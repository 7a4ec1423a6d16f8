/*
 * Plays a popup window for UIPopupManager and counts its closings; a null in its canvas list keeps
 * its place, so (1, 0) gives a canvas and then null.
 */
namespace Mirevo.Client.Tests.UI;

/// <param name="canvases">1 is a canvas, 0 an empty place.</param>
sealed class FakePopup(params int[] canvases) : IUIMenu
{
    public bool IsPopup => true;

    public UntilAttribute Until { get; } = new(Stay.Lobby);

    public Canvas?[] CanvasList { get; } = Array.ConvertAll(canvases, kind => kind == 0 ? null : new RectNode("canvas").Add<Canvas>());

    public bool Stays { get; init; }

    public int Closed { get; private set; }

    public void Close()
    {
        // Counted even when Stays keeps the popup registered, so a test can see that closing was
        // asked for.
        Closed++;
        if (!Stays)
            UIPopupManager.Instance.RemovePopup(this);
    }

    public void OnAttach(object attachUI, object? param) { }
}

/*
 * Checks that a button which appears under a resting mouse ignores presses for a while, whereas
 * one the mouse moves to answers soon. The window is shown once to measure the button's place,
 * then destroyed and shown again with the pointer already there or elsewhere.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class SurprisingButtonTests : IDisposable
{
    readonly GameContent _content = new();

    public void Dispose() => _content.Dispose();

    /// <summary>A second press belongs to whatever was there before. Who goes to the button means it.</summary>
    [Theory]
    [InlineData(true, 10, true)]
    [InlineData(true, 60, false)]
    [InlineData(false, 1, false)]
    public void AButtonThatComesToTheMouseWaits(bool comesToMouse, int framesUntilPress, bool isStillThere)
    {
        UIHallLevelUp.ShowPopup();
        _content.Game.Run(60);
        var place = GameContent.MiddleOf(Button);
        UIHallLevelUp.DestroyInstance();

        Input.Send(InputEvent.PointerAt(comesToMouse ? place : default));
        _content.Game.Run(2);
        UIHallLevelUp.ShowPopup();
        _content.Game.Run(2);
        Input.Send(InputEvent.PointerAt(place));
        _content.Game.Run(framesUntilPress);
        var told = 0;
        Button.Get<Button>()!.OnClick.Add(() => told++);
        _content.Click(Button);
        _content.Click(Button); // impatience doesn't prolong it
        Assert.Equal(isStillThere, told == 0);
    }

    /// <summary>
    /// Looked up on each use, because the window is destroyed and made anew during the test.
    /// </summary>
    static Node Button => UIHallLevelUp.Instance.Node.GetAllBelow<Button>().First(button => button.Node.Name == "BtnNext").Node;
}

/*
 * Shows toasts and checks how long they stay, how wide they grow and that they catch no presses.
 * The tests call the static side of UIPopupTips, let time pass with Game.Run and then read the one
 * instance. That instance is gone once its time is over or Hide was called.
 */
namespace Mirevo.Client.Tests.Popups;

/// <summary>
/// Toast and dialog are reached through static members; xUnit runs the tests of one collection in
/// turn, so no other test of it changes them meanwhile.
/// </summary>
[Collection(nameof(Game))]
public sealed class ToastTests : IDisposable
{
    const float Step = .1f;

    readonly GameContent _content = new();

    public void Dispose() => _content.Dispose();

    /// <summary>"a" and "b" are texts that are shown, "b.5" one for half a second; "+" is a tenth of a second.</summary>
    [Theory]
    [InlineData("a", 0f, "a")]
    [InlineData("a ++", 1f, "a")]
    [InlineData("a +++++ +++++ +++++ +++++", 1f, "a")]
    [InlineData("a +++++ +++++ +++++ +++++ ++++", .1f, "a")]
    [InlineData("a +++++ +++++ +++++ +++++ ++++++", null, null)]
    [InlineData("a +++++ +++++ b", 0f, "b")]
    [InlineData("a +++++ +++++ b +++++ +++++ +++++ +++++", 1f, "b")]
    [InlineData("a +++++ +++++ +++++ +++++ +++ b +++++", 1f, "b")]
    [InlineData("b.5 +++++ +++++ +", null, null)]
    [InlineData("a +++++ hide", null, null)]
    public void TextStaysItsTimeUnlessTheNextOneComes(string steps, float? alpha, string? text)
    {
        // A text without a number is given -1 and stays for the default time. The rows pin its end
        // between 2.4 and 2.6 seconds, and a second text starts the time anew.
        foreach (var step in steps.Split(' '))
            if (step[0] == '+')
                _content.Game.Run(step.Length, Step);
            else if (step == "hide")
                UIPopupTips.Hide();
            else
                UIPopupTips.Show(step[..1], step.Length > 1 ? .5f : -1);
        Assert.Equal(text, UIPopupTips.HasInstance ? UIPopupTips.Instance.Msg.Content : null);
        if (alpha is { } expected)
            Assert.Equal(expected, UIPopupTips.Instance.Group.Alpha, .15);
    }

    [Theory]
    [InlineData("A", UIPopupTips.bgType.ellipse, 320, 1)]
    [InlineData("A", UIPopupTips.bgType.twolines, 480, 1)]
    [InlineData("The quick brown fox jumps over the lazy dog", UIPopupTips.bgType.ellipse, 0, 1)]
    [InlineData("The quick brown fox jumps over the lazy dog, and over the hedge, and over the moon, and over whatever else comes in its way tonight", UIPopupTips.bgType.ellipse, 1100, 2)]
    public void BodyIsAsWideAsItsText(string text, UIPopupTips.bgType look, int width, int lines)
    {
        UIPopupTips.Show(text, bgtype: look);
        _content.Game.Run();
        var toast = UIPopupTips.Instance;
        // A width of 0 in a row means that the text decides: its preferred width plus 120. A
        // single letter still gets 320 or 480, depending on the look, and a long text stops at
        // 1100 and breaks into two lines.
        Assert.Equal(width > 0 ? width : toast.Msg.PreferredWidth + 120, toast.Bg.RectNode.Rect.Width, .5);
        Assert.Equal(lines, toast.Msg.Lines.Length);
        Assert.Same(toast.bgmeta[(int)look].bgSprites, toast.Bg.Sprite);
        Assert.Empty(_content.Complaints);
    }

    [Fact]
    public void PressesGoThroughTheToast()
    {
        UIPopupDialog.OpenYesNo("", "", null);
        UIPopupTips.ShowTimeOut();
        Assert.Equal(Localization.GetText("Common_TimeOut"), UIPopupTips.Instance.Msg.Content);
        // The toast is put right over the button, so the click closes the dialog only if it gets
        // through.
        UIPopupTips.Instance.Bg.Node.Position = UIPopupDialog.Instance.Btn1.Node.Position;
        _content.Game.Run();
        _content.Click(UIPopupDialog.Instance.Btn1);
        Assert.False(UIPopupDialog.HasInstance);
    }
}

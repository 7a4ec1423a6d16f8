namespace Mirevo.Client.Tests.Popups;

[Collection(nameof(Game))]
public sealed class DialogTests : IDisposable
{
    readonly GameContent _content = new();
    readonly List<string> _told = [];

    public void Dispose() => _content.Dispose();

    static UIPopupDialog Dialog => UIPopupDialog.Instance;

    [Theory]
    [InlineData("yes", "first:Button1")]
    [InlineData("no", "first:Button2")]
    [InlineData("escape", "first:None")]
    [InlineData("close", "first:Button1")]
    [InlineData("hide", "first:None")]
    [InlineData("destroy", "first:None")]
    [InlineData("ask yes", "second:Button1")]
    public void CallerHearsOnceHowItEnded(string steps, string expected)
    {
        Ask("first");
        _content.Game.Run(20);
        foreach (var step in steps.Split(' '))
            End(step);
        UIPopupDialog.Close(ButtonType.Yes);
        UIMenuManager.CloseAll();
        Assert.Equal([expected], _told);
    }

    [Fact]
    public void AnswerMayLeadToTheNextQuestion()
    {
        UIPopupDialog.OpenYesNo("", "one", _ =>
        {
            Assert.True(UIPopupDialog.IsVisable);
            Ask("next");
        });
        UIPopupDialog.Close(ButtonType.Yes);
        Assert.Equal(("next", 0), (Dialog.Msg.Content, _told.Count));
        _content.Game.Run(20);
        _content.Click(Dialog.Btn2);
        Assert.Equal(["next:Button2"], _told);
        Assert.False(UIPopupDialog.HasInstance);
    }

    [Fact]
    public void WhatIsNotSaidIsFilledIn()
    {
        UIPopupDialog.Open1("", "message", null, null);
        Assert.Equal((Text("Prompt"), Text("Common_Yes"), false), (Dialog.Title.Content, Dialog.Btn1Text.Content, Dialog.Btn2.IsActive));
        UIPopupDialog.Open1("title", "message", "", null);
        Assert.Equal(("title", ""), (Dialog.Title.Content, Dialog.Btn1Text.Content));
        UIPopupDialog.Open2(null, "message", "go", null, null);
        Assert.Equal(("go", Text("Common_No"), true), (Dialog.Btn1Text.Content, Dialog.Btn2Text.Content, Dialog.Btn2.IsActive));
    }

    [Theory]
    [InlineData(1, null, 200)]
    [InlineData(1, "second", 56)]
    [InlineData(12, null, 0)]
    public void MessageHasRoom(int lines, string? second, int height)
    {
        UIPopupDialog.Open1("", string.Join('\n', Enumerable.Repeat("line", lines)), null, null, second);
        _content.Game.Run();
        Assert.Equal(height > 0 ? height : MathF.Ceiling(Dialog.Msg.PreferredHeight), Dialog.Msg.RectNode.Rect.Height);
        Assert.Equal(second != null, Dialog.Msg2.IsActive);
        Assert.Empty(_content.Complaints);
    }

    [Fact]
    public void OthersFindOutWhatIsAsked()
    {
        Action<ButtonType> callback = Tell;
        Assert.False(UIPopupDialog.IsWaitingCallback(callback) || UIPopupDialog.EqualType("Common"));
        UIPopupDialog.OpenYesNo("", "", Tell);
        UIPopupDialog.SetAlignment(Align.TopLeft);
        Assert.True(UIPopupDialog.IsWaitingCallback(callback) && UIPopupDialog.EqualType("Common"));
        UIPopupDialog.Open1("", "", null, null, popupType: "platform");
        Assert.Equal((false, true, Align.Center),
            (UIPopupDialog.IsWaitingCallback(callback), UIPopupDialog.EqualType("platform"), Dialog.Msg.Align));
    }

    void End(string how)
    {
        switch (how)
        {
            case "yes": _content.Click(Dialog.Btn1); break;
            case "no": _content.Click(Dialog.Btn2); break;
            case "escape": _content.Press(KeyCode.Escape); break;
            case "close": UIPopupDialog.Close(ButtonType.Yes); break;
            case "hide": UIPopupDialog.IsVisable = false; break;
            case "destroy": UIPopupDialog.DestroyInstance(); break;
            case "ask": Ask("second"); break;
        }
    }

    void Ask(string name) =>
        UIPopupDialog.OpenYesNo("", name,
            button => _told.Add($"{name}:{(int)button switch { 0 => "None", 1 => "Button1", _ => "Button2" }}"));

    void Tell(ButtonType button) => _told.Add("told");

    static string Text(string key) => Localization.GetText(key);

    /// <summary>The next question is an ordinary one again.</summary>
    [Fact]
    public void OnlyWhatIsLostIsRedAndNamed()
    {
        var lost = 0;
        UIPopupDialog.ConfirmLoss("", "Guild_Disband", () => lost++);
        Assert.Equal((Localization.GetText("Guild_Disband"), Localization.GetText("Common_Cancel"), true, false),
            (Dialog.LossText.Content, Dialog.Btn2Text.Content, Dialog.Loss.ActiveInTree, Dialog.Btn1Text.Node.ActiveInTree));
        _content.Click(Dialog.Btn2);
        Assert.Equal(0, lost);
        UIPopupDialog.ConfirmLoss("", "Guild_Disband", () => lost++);
        _content.Click(Dialog.Btn1);
        Assert.Equal(1, lost);
        UIPopupDialog.OpenYesNo("", "", null);
        Assert.Equal((false, true), (Dialog.Loss.ActiveInTree, Dialog.Btn1Text.Node.ActiveInTree));
    }
}

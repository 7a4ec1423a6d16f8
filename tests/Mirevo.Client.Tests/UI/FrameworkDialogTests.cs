/*
 * Checks the countdown dialog, the choice panel and the on-screen log inside a GameContent whose
 * frames the tests run by hand. The windows are reached through static instances, so a test has to
 * end them and reset what they changed. Answers arrive through callbacks that write to _told,
 * which shows how often and in which order they came.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class FrameworkDialogTests : IDisposable
{
    readonly GameContent _content = new();
    readonly List<string> _told = [];

    public void Dispose()
    {
        // The switch is static and would carry over into later tests.
        UIScreenLog.Disabled = false;
        _content.Dispose();
    }

    /// <summary>
    /// The time left is cut, not rounded: 104,400 s are 1 day and 5 hours, shown as "1d", and 3,725
    /// s are 1 h 2 min 5 s, shown as "1h2m". A time in the past counts as zero.
    /// </summary>
    [Theory]
    [InlineData(104_400, "1d")]
    [InlineData(3_725, "1h2m")]
    [InlineData(3_599, "59m59s")]
    [InlineData(7, "7s")]
    [InlineData(-50, "0s")]
    public void DialogCountsDown(int seconds, string left)
    {
        long now;
        // Opening is repeated until the clock reads the same before and after, since a tick in
        // between could shorten the text by a second.
        do UIPopupTimeDialog.Open("", "left: {0}", (now = Util.GetSvrUtcTime()) + seconds, "ok", null);
        while (now != Util.GetSvrUtcTime()); // a new second has begun in between
        Assert.Equal("left: " + left, UIPopupTimeDialog.Instance.Msg.Content);
        Assert.Equal(250, UIPopupTimeDialog.Instance.Msg.Get<LayoutElement>()!.MinHeight);
        // Moves the clock so that 200,000 s remain, which is 2 days and more than 7 hours, hence
        // "2d". The frames after it let the open dialog write its text anew.
        Util.SetSvrUtcTime(now + seconds - 200_000);
        _content.Game.Run(2, .2f);
        Assert.Equal("left: 2d", UIPopupTimeDialog.Instance.Msg.Content);
    }

    [Theory]
    [InlineData(true, "Button1")]
    [InlineData(false, "None")]
    public void DialogTellsOnceHowItEnded(bool isPressed, string answer)
    {
        UIPopupTimeDialog.Open("", "", 0, "ok", button => _told.Add(button == ButtonType.None ? "None" : $"Button{(int)button}"));
        _content.Game.Run(20);
        if (isPressed)
            _content.Click(UIPopupTimeDialog.Instance.Btn1);
        // After a press this must not tell a second time; without one, the destruction itself
        // brings the answer None.
        UIPopupTimeDialog.DestroyInstance();
        Assert.Equal([answer], _told);
    }

    [Fact]
    public void AnswerMayLeadToTheNextMessage()
    {
        // The answer to the first message opens the second, so closing the first must leave the
        // newly opened one alone.
        UIPopupTimeDialog.Open("", "first", 0, "ok",
            _ => UIPopupTimeDialog.Open("", "second", 0, "ok", button => _told.Add($"{(int)button}")));
        UIPopupTimeDialog.Instance.OnClickButton(1);
        Assert.Equal("second", UIPopupTimeDialog.Instance.Msg.Content);
        UIPopupTimeDialog.Instance.OnClickButton(1);
        Assert.Equal((false, "1"), (UIPopupTimeDialog.HasInstance, string.Join(' ', _told)));
    }

    [Fact]
    public void PanelShowsAndKeepsTheChoice()
    {
        var root = new RectNode("canvas");
        root.Add<Canvas>();
        UICommonChoosePanel.CreateInstance(root);
        var panel = UICommonChoosePanel.Instance;
        SpectatorMgr.Instance._curMode = 4;
        // A lone mode list leaves 4 out. With a second list beside it 4 is offered and, being the
        // current mode, is active at index 1.
        panel.OpenUI(new object[] { new List<int> { -1, 4 } }, null);
        Assert.DoesNotContain(panel.groups[0].Children, child => child.param is 4);
        panel.OpenUI(new object[] { new List<int> { -1, 4 }, new List<int> { -1, 2, 3 } }, () => _told.Add("confirmed"));
        Assert.Equal((1, 0, 3), (panel.groups[0].ActiveIndex, panel.groups[1].ActiveIndex, panel.groups[1].Children.Count));
        panel.btn_reset.Press();
        Assert.Equal((0, -1), (panel.groups[0].ActiveIndex, SpectatorMgr.Instance._curMode));
        panel.btn_confirm.Press();
        Assert.Equal(["confirmed"], _told);
        Assert.False(UICommonChoosePanel.HasInstance);
        UICommonChoosePanel.CreateInstance(root);
        SpectatorMgr.Instance._curMode = 4;
        // Destroyed without confirming, the panel sets the mode back to -1.
        UICommonChoosePanel.DestroyInstance(); // as when another page comes
        Assert.Equal(-1, SpectatorMgr.Instance._curMode);
        SpectatorMgr.Instance.ResetModeDan();
    }

    [Fact]
    public void LogKeepsTheLatestLinesAndAFile()
    {
        var before = Device.DataFolder;
        var folder = Device.DataFolder = Directory.CreateTempSubdirectory("mirevo-log-").FullName;
        for (var i = 0; i < 100; i++)
            UIScreenLog.Log($"a{i}\nb{i}");
        UIScreenLog.Instance.OnClickShowHide();
        _content.Game.Run();
        // 200 lines were written. The text ends in a line break, so splitting yields one piece
        // more than there are lines: 119 are kept.
        Assert.Equal(119, UIScreenLog.Instance.Txt.Content.Split('\n').Length - 1);
        Assert.EndsWith("\na99\nb99\n", UIScreenLog.Instance.Txt.Content);
        UIScreenLog.Instance.OnClickPauseResume();
        // Written during the pause, this line is held back from the text and shows up after
        // resuming.
        UIScreenLog.Log("late");
        _content.Game.Run();
        Assert.DoesNotContain("late", UIScreenLog.Instance.Txt.Content);
        UIScreenLog.Instance.OnClickPauseResume();
        _content.Game.Run();
        Assert.Contains("late", UIScreenLog.Instance.Txt.Content);
        UIScreenLog.Instance.OnClickClose();
        UIScreenLog.Log("closed");
        _content.Game.Run();
        Assert.False(UIScreenLog.Instance.BtnCanvas.ActiveSelf);
        // The files are read after the log is gone. "closed" was written when the window had been
        // closed, yet has to be in them.
        UIScreenLog.DestroyInstance();
        var written = Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).Select(File.ReadAllText);
        Assert.Contains("late", string.Concat(written));
        Assert.Contains("closed", string.Concat(written));
        Device.DataFolder = before;
        Directory.Delete(folder, recursive: true);
    }
}

namespace Mirevo.Client.Tests.Platform;

[Collection(nameof(Game))]
public sealed class BridgeTests : BridgeFixture
{
    public BridgeTests() => _ = Bridge;

    [Fact]
    public void MessagesRunInOrderAndAFailureStopsNoneOfThem()
    {
        var heard = new List<string>();
        Bridge.ShareCallback.Add((platform, code) =>
        {
            heard.Add($"{platform} {code}");
            if (platform == "Line")
                throw new InvalidOperationException("The window is gone.");
            if (platform == "Parlo")
                Host.Post("onShareResult", "Corzo;1");
        });
        foreach (var text in (string[])["Line;0", "Parlo,x", "too;many;parts"])
            Host.Post("onShareResult", text);
        Host.Post("HookDestroy"); // no name but those of callbacks is ever called
        Content.Game.Run();
        Assert.Equal(["Line 0", "Parlo 2"], heard);
        Content.Game.Run();
        Assert.Equal(["Line 0", "Parlo 2", "Corzo 1"], heard);
    }

    [Fact]
    public void EscapeGoesToTheWindowThatCameLast()
    {
        var closed = new List<string>();
        void First() => closed.Add("first");
        void Second() => closed.Add("second");
        PlatformBridge.AddEscapeKeyCB(First);
        PlatformBridge.AddEscapeKeyCB(Second);
        PlatformBridge.AddEscapeKeyCB(First);
        Content.Press(KeyCode.Escape);
        PlatformBridge.RemoveEscapeKeyCB(Second);
        Content.Press(KeyCode.Escape);
        Assert.Equal(["second", "first"], closed);
        Assert.Empty(Host.Of("doExit"));
    }

    [Fact]
    public void EscapeLeavesTheGameUnlessTheHostAsksItself()
    {
        Host.Answers["doExit"] = _ => true;
        Content.Press(KeyCode.Escape);
        Assert.False(UIPopupDialog.IsVisable);

        Host.Fail("doExit");
        Content.Press(KeyCode.Escape);
        UIPopupDialog.Close(ButtonType.No);
        Assert.Empty(Host.Of("forceExit"));
        Content.Press(KeyCode.Escape);
        UIPopupDialog.Close(ButtonType.Ok);
        Assert.Single(Host.Of("forceExit"));

        StandInBattle();
        Content.Press(KeyCode.Escape);
        Assert.False(UIPopupDialog.IsVisable);
    }

    [Theory]
    [InlineData("""{"uid":12,"ok":true,"name":"Ann","none":null}""", "uid=12 ok=true name=Ann none=")]
    [InlineData("""["uid"]""", "")]
    [InlineData("no json", "")]
    [InlineData("""{"twice":1,"twice":2}""", "")]
    [InlineData(null, "")]
    public void AnswersOfTheHostAreReadAsTexts(string? json, string values) =>
        Assert.Equal(values, string.Join(' ', PlatformBridge.ParaseAuthParam(json).Select(value => $"{value.Key}={value.Value}")));

    [Fact]
    public void StatisticsNameTheAccount()
    {
        Host["getImei"] = "desk";
        Bridge.SetEvent("Empty");
        Bridge.SetEvent("Odd", "a", 1, "b");
        Bridge.SetEvent("Map", new Dictionary<uint, float> { [7] = .5f });
        Bridge.SetEvent("Own", new Dictionary<string, string> { ["accountId"] = "x" });
        Bridge.SetEvent("Nothing", new Dictionary<string, string>());
        Assert.Equal(
        [
            """
            "Empty",["accountId","desk"]
            """,
            """
            "Odd",["a","1","accountId","desk"]
            """,
            """
            "Map",["7","0.5","accountId","desk"]
            """,
            """
            "Own",["accountId","x"]
            """,
        ], Host.Of("addCustomEvent"));
    }

    [Fact]
    public void PicturesGoOnlyToProgramsThatThePublisherKnows()
    {
        Host["callZQSendToApp"] = "success";
        Host["callZQSendToAppWithPhoto"] = "success";
        Assert.True(Bridge.DoShareStructure(PlatformType.Parlo, "", "", "", "", "", "", ""));
        Assert.False(Bridge.DoShareImage(PlatformType.Line, "", "", "pic", "", "", "", ""));
        Assert.StartsWith("24,", Host.Of("callZQSendToApp")[0]);
        Assert.StartsWith("0,", Host.Of("callZQSendToAppWithPhoto")[0]);
    }

    [Theory]
    [InlineData("0", "done")]
    [InlineData("3", "failed")]
    [InlineData("lost", "failed")]
    public void JumpToAnotherProgramAnswersOnce(string result, string heard)
    {
        var answers = new List<string>();
        Bridge.SkipAppByScheme("game://back", () => answers.Add("done"), () => answers.Add("failed"));
        Say("SkipResult", result);
        Say("SkipResult", result);
        Assert.Equal([heard], answers);
    }

    [Fact]
    public void TextsForWebPages()
    {
        Assert.Equal("%61%20%c3%a9%09", PlatformBridge.UrlEncode("a é\t"));
        Assert.Null(PlatformBridge.UrlEncode(null));
        Assert.Equal(@"中x\u12", PlatformBridge.Unicode2String(@"\u4E2dx\u12"));
    }
}

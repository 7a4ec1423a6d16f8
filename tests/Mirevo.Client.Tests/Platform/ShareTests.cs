using System.Text.Json.Nodes;

namespace Mirevo.Client.Tests.Platform;

[Collection(nameof(Game))]
public sealed class ShareTests : BridgeFixture
{
    static ShareMgr Share => ShareMgr.Instance;

    [Theory]
    [InlineData("Folder,MAIL, copy,none,folder", "Folder Mail Folder")]
    [InlineData("", "")]
    public void HostSaysWhereToShare(string keys, string platforms)
    {
        Host["getSharePlatforms"] = keys;
        Assert.Equal(platforms, string.Join(' ', Share.GetSharePlatforms(eShareType.Battle)));
    }

    [Theory]
    [InlineData(13, "Parlo Corzo")]
    [InlineData(14, "Chirra ChirraMoments")]
    [InlineData(0, "")]
    public void PublisherOffersItsMessengers(int login, string platforms)
    {
        Host["GetBuildChannelId"] = "orsk";
        Bridge.CurrentChannelId = login;
        Assert.Equal(platforms, string.Join(' ', Share.GetSharePlatforms(eShareType.Battle)));
    }

    [Fact]
    public void SharesGoToTheHostAndComeBack()
    {
        var heard = new List<string>();
        Share.ShareBackDlg.Add((state, platform) => heard.Add($"{platform} {state}"));
        Host.Answers["doShare"] = _ => true;
        Assert.Equal(1, Share.ShareImage(PlatformType.Folder, "a.png"));
        Host.Answers["doShare"] = _ => false;
        Assert.Equal(-1, Share.ShareImage(PlatformType.Folder, "a.png"));
        Assert.Equal("\"Folder\",\"\",\"\",\"a.png\"", Host.Of("doShare")[0]);
        Say("onShareResult", "Folder;0");
        Say("onShareResult", "Mail;1");
        Say("onShareResult", "Copy;what");
        Say("onShareResult", "Nowhere;0");
        Say("onShareResult", "103;0");
        Assert.Equal(["Folder Success", "Mail Cancel", "Copy Fail"], heard);
    }

    [Fact]
    public void StatisticsTakeTwoOrThreeFigures()
    {
        foreach (var count in (int[])[1, 2, 3, 4])
            Share.SendShareQuorrInfo([.. Enumerable.Range(20, count).Select(figure => (long)figure)]);
        Assert.Equal(2, Host.Of("addCustomEvent").Count);
        Assert.Contains("\"ShareType\",\"20\",\"shareStep\",\"21\",\"shareChannel\",\"22\"", Host.Of("addCustomEvent")[1]);
    }

    [Fact]
    public void NobodyIsAddedOnTheMessengerTwiceInARow()
    {
        foreach (var id in (string[])["pim", "pim", "odette"])
            new PlayerInfo { UserId = id, channelId = id }.AddOnMessenger();
        Assert.Equal(2, Host.Of("AddGameFriendToParlo").Count);
    }

    [Fact]
    public void PermissionIsAskedForOnceAndThenSetByHand()
    {
        Host["havePermission"] = "result1";
        Assert.False(Share.CheckPermission("store", _ => { }));
        Assert.Single(Host.Of("RequestPermissions"));
        Assert.False(Share.CheckPermission("store", _ => { }));
        Assert.Single(Host.Of("RequestPermissions"));
        Assert.True(UIPopupDialog.IsVisable);
        Host["havePermission"] = "result2";
        Assert.True(Share.CheckPermission("store", _ => { }));
    }

    [Fact]
    public void CodesFillTheirSquare()
    {
        Assert.Null(Share.GenerateQRCode("", 64, Color.White));
        Assert.Null(Share.GenerateQRCode("a", 0, Color.White));
        var plain = Share.GenerateQRCode("https://play.example", 250, Color.Clear)!.Read();
        Assert.Equal(new ByteColor(0, 0, 0), plain[0, 249]); // a corner mark begins at the very edge
        Assert.Equal(ByteColor.White, plain[249, 0]);
    }

    [Fact]
    public void TeamCardNamesTheTeam()
    {
        var card = JsonNode.Parse(Share.JsonStr("2", "1234"))!;
        Assert.Equal("app view desc prompt ver config meta", string.Join(' ', card.AsObject().Select(part => part.Key)));
        Assert.StartsWith("TeamId_1234_UserId_", (string?)card["meta"]!["baseInfo"]!["gamedata"]);
    }
}

using System.Buffers.Text;
using System.Text;
using System.Text.Json.Nodes;

namespace Mirevo.Client.Tests.Platform;

[Collection(nameof(Game))]
public sealed class PublisherTests : BridgeFixture
{
    [Theory]
    [InlineData("orsk", true, true)]
    [InlineData("orsk_lite", false, true)]
    [InlineData("sv", false, false)]
    public void BuildsOfThePublisher(string channel, bool isOrsk, bool isChild)
    {
        Host["GetBuildChannelId"] = channel;
        Assert.Equal((isOrsk, isChild), (OrskParam.IsOrskChannel, OrskParam.IsOrskChildChannel));
    }

    [Fact]
    public void FeaturesAreClosedForGuestsInTheLobbyAndWithoutARow()
    {
        var config = OrskFuncConfig.Instance;
        config.OrskFuncs = [new() { funcType = OrskFuncType.Orsk_ShareQRCode, switchOnAboard = true }];
        Bridge.CurrentChannelId = 0;
        Assert.True(IsOpen());
        Assert.False(OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_Zembot));
        StandInLobby();
        Assert.False(IsOpen());
        Bridge.CurrentChannelId = 1;
        Assert.True(IsOpen());

        StandOutside();
        AppUtil.Reset();
        Host["GetBuildChannelId"] = "orsk";
        Assert.False(IsOpen());
        config.OrskFuncs[0].switchOnAndroidPredist = true;
        Host["getRegionsFileName"] = "regions_orsk_p1";
        Assert.True(IsOpen());
        OrskFuncConfig.DestroyInstance();

        static bool IsOpen() => OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareQRCode);
    }

    [Theory]
    [InlineData("TeamId_12_UserId_7", "12", "7")]
    [InlineData("UserId_7_TeamId", "old", "7")]
    [InlineData("TeamId__UserId_7", "old", "7")]
    [InlineData("", "old", "old")]
    public void LaunchDataNameTeamAndPlayer(string data, string team, string user)
    {
        (OrskParam.TeamId, OrskParam.UserId, OrskParam.gamedata) = ("old", "old", data);
        OrskParam.SetTeamIdAndUserId();
        Assert.Equal((team, user), (OrskParam.TeamId, OrskParam.UserId));
        OrskParam.ClearTeam();
    }

    [Fact]
    public void NothingIsSignedWithoutAKey()
    {
        Bridge.CurrentChannelId = 13;
        Assert.Equal(["", "", ""], ((string[])["1", "2", "3"]).Select(encode => OrskParam.GetSig(encode, "100")));
        AppUtil.Reset();
        Host["getBaseConfig"] = """{"parloAppKey":"abc","gameSite":"https://play.example"}""";
        Assert.Equal(Utility.GetMd5("abc100"), OrskParam.GetSig("1", "100"));
        Assert.Equal("", OrskParam.GetSig("2", "100"));
    }

    [Fact]
    public void PagesNameThePlayer()
    {
        Host["getBaseConfig"] = """{"gameSite":"https://play.example","clubSite":"https://club.example","clubSalt":"salt"}""";
        OrskParam.Area = 2;
        var pages = OrskUrl.Instance;
        Assert.Equal("https://play.example/tobna/ingame/?router=", pages.Website("", ""));
        Assert.Equal("https://play.example/tobna/ingame/?router=a%2Fb&from=game", pages.Website("a/b", "from=game"));
        Assert.Equal("", pages.ParloVip); // no site, no page
        Assert.StartsWith("x?areaId=2&partition=&plat=1&roleid=", pages.RoleInfoAddOrsk("x"));
        Assert.StartsWith("x?y=1&areaId=2", pages.RoleInfoAddOrsk("x?y=1"));

        var code = pages.Nerrel.Split("code=")[1].Split('&')[0];
        var (who, check) = (code[..^16], code[^16..]);
        Assert.Equal(Utility.GetMd5(who + "salt").ToLowerInvariant().Substring(8, 16), check);
        Assert.Equal("1348", (string?)JsonNode.Parse(Encoding.UTF8.GetString(Base64Url.DecodeFromChars(who)))!["gid"]);
    }

    [Theory]
    [InlineData("https", true)]
    [InlineData("http", false)]
    public void TokenOfTheLoginGoesToSafePagesOnly(string scheme, bool safe)
    {
        Host["getBaseConfig"] = $$"""{"freeFlowSite":"{{scheme}}://traffic.example/"}""";
        Bridge.CurrentChannelId = (int)CHANELTYPE.Parlo;
        var page = OrskUrl.Instance.FreeFlow;
        if (safe)
            Assert.Contains("OutUidType=2&Channel=&AccessToken=", page);
        else
            Assert.Equal("", page);
    }

    [Fact]
    public void FeedbackServiceAnswers()
    {
        PlatformBridge.TakeFeedbackKey("<html>");
        PlatformBridge.TakeFeedbackKey("""{"code":500,"msg":"closed"}""");
        PlatformBridge.TakeFeedbackKey("""{"code":200,"data":"?"}""");
        Assert.Empty(Host.Of("ShowFeedBack"));
        Util.SetSvrUtcTime(1000);
        PlatformBridge.TakeFeedbackKey("""{"code":200,"data":{"token":"key","expired":3600,"api_url":"a","im_url":"i"}}""");
        Assert.StartsWith("\"key\",", Assert.Single(Host.Of("ShowFeedBack")));
        Assert.False(SelfPlayerInfo.IsFBExpired);
        Util.SetSvrUtcTime(1000 + 3600 - 179);
        Assert.True(SelfPlayerInfo.IsFBExpired);
        SelfPlayerInfo.FBToken = "";
        Util.SetSvrUtcTime(DateTimeOffset.UtcNow.ToUnixTimeSeconds());
    }
}

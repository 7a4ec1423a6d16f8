using System.Text.Json.Nodes;

namespace Mirevo.Client.Tests.Platform;

[Collection(nameof(Game))]
public sealed class HostLoginTests : BridgeFixture
{
    const string Ann = """{"login_channel_id":"27","openid":"ann"}""";

    readonly List<string> _heard = [];

    public HostLoginTests()
    {
        Host.Answers["doGetSupportChannelTypes"] = _ => new JsonArray(1, 26);
        Bridge.LogoutCallback.Add(success => _heard.Add($"logout {success}"));
    }

    [Fact]
    public void LoginAsksTheHostAnewAndItsDataServeOneLogin()
    {
        Bridge.LoginCallBack.Add((result, text) => _heard.Add($"{result} {text}"));
        Bridge.UpdateAuthDict(PlatformBridge.ParaseAuthParam(Ann));
        Assert.True(Bridge.HasAuthInfo);
        Assert.Equal(27, Bridge.CurrentChannelId);
        Bridge.MarkAuthInfoUsed();
        Assert.False(Bridge.HasAuthInfo);

        Bridge.Login(-1, isBinding: false);
        Assert.Empty(Bridge.AuthInfoDict);
        Assert.Equal(["-1,false"], Host.Of("doLogin"));
        Say("onLoginFailed", "no");
        Say("onLoginSuccess", Ann);
        Assert.Equal(["Failed no", "Success " + Ann], _heard);
    }

    [Fact]
    public void SuccessWaitsForSomebodyWhoListens()
    {
        Say("onLoginSuccess", "old");
        Say("onLoginSuccess", Ann);
        Assert.Equal(Ann, Bridge.LoginSuccessParamStr);
        Bridge.LoginCallBack.Add((result, text) => _heard.Add($"{result} {text}"));
        Bridge.ProcessSDKLoginParam(Bridge.LoginSuccessParamStr);
        Assert.Equal(["Success " + Ann], _heard);
        Assert.Equal("", Bridge.LoginSuccessParamStr);
    }

    [Fact]
    public void BindingKeepsItsAnswersToItselfAndTheLoginInUse()
    {
        Bridge.UpdateAuthDict(PlatformBridge.ParaseAuthParam(Ann));
        Bridge.LoginCallBack.Add((_, _) => _heard.Add("login"));
        Bridge.BindCallBack.Add((result, _) => _heard.Add($"{result}"));
        Bridge.Login(27, isBinding: true);
        Say("onLoginSuccess", Ann);
        Say("onLoginCancel");
        Assert.Equal(["Success", "Cancel"], _heard);
        Assert.Equal("ann", Bridge.AuthInfoDict["openid"]);
        Assert.DoesNotContain(Host.Of("addCustomEvent"), sent => sent.Contains("SdkLoginSuccess"));
    }

    [Theory]
    [InlineData("""{"login_channel_id":"x"}""", 1)]
    [InlineData("{}", 1)]
    [InlineData("""{"login_channel_id":27}""", 27)]
    public void ChannelComesFromTheDataOrIsTheUsualOne(string data, int channel)
    {
        Bridge.UpdateAuthDict(PlatformBridge.ParaseAuthParam(data));
        Assert.Equal(channel, Bridge.CurrentChannelId);
        Assert.Equal([1, 1, 26, 26], new[] { -1, 0, 1, 5 }.Select(Bridge.GetChannelType));
    }

    [Fact]
    public void LogoutOrderedInABattleComesThreeMinutesAfterIt()
    {
        StandInBattle();
        Say("onLogoutSuccess", """{"logoutType":"2"}""");
        Content.Game.Run(5);
        Assert.True(Bridge.TagNeedLogout);
        StandInLobby();
        Content.Game.Run();
        Assert.True(UIPopupDialog.IsVisable);
        Content.Game.Run(1, 179);
        Assert.Empty(_heard);
        Content.Game.Run(3, 1);
        Assert.Equal("logout True", _heard[0]);
    }

    [Fact]
    public void LogoutInTheLobbyComesAtOnce()
    {
        StandInLobby();
        Say("onLogoutSuccess", """{"logoutType":"2"}""");
        Content.Game.Run();
        Assert.Equal(["logout True"], _heard);
    }

    [Fact]
    public void HostLearnsOfThePlayerOnceForEachLogin()
    {
        Bridge.SetUserInfo(UserInfoUploadScene.Logout, new UserInfo { role_name = "Ann", balance_name = "钻石" });
        Bridge.SetUserInfo(UserInfoUploadScene.LevelUp, new UserInfo());
        Assert.False(Bridge.CheckNeedUploadUserInfo(UserInfoUploadScene.Logout));
        Assert.True(Bridge.CheckNeedUploadUserInfo(UserInfoUploadScene.LevelUp));
        Bridge.UpdateAuthDict(null);
        Assert.True(Bridge.CheckNeedUploadUserInfo(UserInfoUploadScene.Logout));

        var sent = JsonNode.Parse((string)JsonNode.Parse($"[{Host.Of("setUserInfo")[0]}]")![0]!)!.AsObject();
        Assert.Equal("upload_scene role_id role_name role_ctime world_id role_lvl power vip_lvl balance_name balance_num friend_list",
            string.Join(' ', sent.Select(field => field.Key)));
        Assert.Equal(("2", "Ann", "钻石"), ((string?)sent["upload_scene"], (string?)sent["role_name"], (string?)sent["balance_name"]));
    }

    [Theory]
    [InlineData("center|x|3003", -1, 0, false)]
    [InlineData("center|13", 5, 7, false)]
    [InlineData("center|13|3003", 13, 0, true)]
    public void WakingUpInTheLobby(string text, int channel, int flag, bool asks)
    {
        (OrskParam.WakeUpChannelId, OrskParam.WakeUpRetFlag, OrskParam.IsAnthor) = (5, 7, false);
        StandInLobby();
        Say("OnWakeupFromGameCenter", text);
        Assert.Equal((channel, flag, asks), (OrskParam.WakeUpChannelId, OrskParam.WakeUpRetFlag, OrskParam.IsAnthor));
        Assert.Equal(asks, UIPopupDialog.IsVisable);
        if (!asks)
            return;
        UIPopupDialog.Close(ButtonType.No);
        Assert.Equal(["false"], Host.Of("doSwitchAccount"));
        Assert.False(OrskParam.IsAnthor);
    }

    public override void Dispose()
    {
        (OrskParam.WakeUpChannelId, OrskParam.WakeUpRetFlag, OrskParam.IsAnthor) = (-1, 0, false);
        base.Dispose();
    }
}

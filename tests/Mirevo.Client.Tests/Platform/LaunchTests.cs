namespace Mirevo.Client.Tests.Platform;

[Collection(nameof(Game))]
public sealed class LaunchTests : BridgeFixture
{
    /// <summary>Every edition talks through the same host.</summary>
    [Theory]
    [InlineData("sv")]
    [InlineData("orsk")]
    public void TheHostSaysWhichVoiceRoomWasEntered(string edition)
    {
        Host[HostCalls.GetBuildChannelId] = edition;
        var rooms = new List<string>();
        Bridge.VoiceRoomEntered.Add((room, user) => rooms.Add($"{room} {user}"));
        Say("JoinRoomCompleteHandler", "team5|17");
        Assert.Equal(["team5 17"], rooms);
    }

    [Theory]
    [InlineData("teamId=1234&scheme=arena&token=t", "arena://?teamId=1234&errorCode=0")]
    [InlineData("teamId=1234&scheme=arena://x&lost", "arena://x?teamId=1234&errorCode=0")]
    [InlineData("teamId=1234", "?teamId=1234&errorCode=0")]
    public void LaunchLeadsBackToItsProgram(string data, string back)
    {
        Say("OnReceivePlatformRoomData", data);
        Assert.Equal(back, Launch.GetPlatformScheme());
        Assert.Equal(1234u, Launch.RoomData!.TeamId);
    }

    [Fact]
    public void UnreadableLaunchEndsTheOneBefore()
    {
        Say("OnReceivePlatformRoomData", "teamId=1&teamId=2");
        Assert.False(Launch.IsCommonPlatformCreate);
        Say("OnReceivePlatformRoomData", "teamId=1&scheme=arena");
        Say("OnReceivePlatformRoomData", "teamId=-1");
        Assert.Equal((false, 1), (Launch.IsCommonPlatformCreate, Launch.ErrorCode));
        StandInBattle();
        Say("OnReceivePlatformRoomData", "teamId=1");
        Assert.False(Launch.IsCommonPlatformCreate);
    }

    [Fact]
    public void PlayerWhoLeftTheRoomIsOfferedTheWayBack()
    {
        Say("OnReceivePlatformRoomData", "teamId=1234&scheme=arena");
        Launch.LeavePlatformRoom();
        Assert.True(Launch.IsCommonPlatformCreate);
        StandInLobby();
        Scheduler.Instance.StartRoutine(Launch.GoBackPlatformPopup());
        Assert.True(UIPopupDialog.EqualType("platform"));
        UIPopupDialog.Close(ButtonType.Yes);
        Content.Game.Run(5);
        Assert.Equal(["\"arena://?teamId=1234\\u0026errorCode=1000\""], Host.Of("SkipAppByScheme"));
        Assert.False(Launch.IsCommonPlatformCreate);
    }

    static CommonPlatformManager Launch => CommonPlatformManager.Instance;
}

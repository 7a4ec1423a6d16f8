namespace Mirevo.Desktop.Tests.Net;

/// <summary>What friends do reaches the player. Anna has the client, Ben a bare link.</summary>
[Collection(nameof(Game))]
public sealed class FriendTests : IDisposable
{
    readonly OnlineGame _game = new(withConfig: true, change: static options => options with { ConfirmMatches = true });
    readonly BareClient _ben;
    readonly string _benId;

    public FriendTests()
    {
        _game.EnterLobby();
        (SelfPlayerInfo.PlayerInfo.UserName, SelfPlayerInfo.PlayerInfo.Level) = ("Anna", 9);
        ModeMgr.Instance.SetCurrentMode(PVPMODE.Mirevo); // the first matches are played alone
        HallMainState.Enter();
        _ben = new(_game.Hall.Network.ServerAddr.Port);
        _benId = _ben.Login("ben", PlatformBridge.Instance.AuthInfoDict["local_token"]).Id;
    }

    static string AnnaId => SelfPlayerInfo.UserId!;

    public void Dispose()
    {
        _ben.Dispose();
        _game.Dispose();
    }

    [Fact]
    public void AGreetingIsReadInTheOwnLanguageAndWordsAsTheyAre()
    {
        Write("你好！", PriChatType.FollowNtf); // says who isn't a friend
        _ben.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = AnnaId } });
        FriendsDataMgr.Instance.OnReqFollowPlayerById(_benId);
        _game.Until(() => FriendsDataMgr.Instance.CheckFriendStatuByIdByType(_benId, FRIENDTYPE.FollowEachOther));
        Write("你好！", PriChatType.FollowNtf);
        Write("你好！");
        Write("你好！");
        _game.Until(() => Heard().Count() == 4);
        Assert.Equal(["你好！", "Hi! We follow each other now.", "你好！", "你好！"], Heard());

        void Write(string words, PriChatType type = PriChatType.NormalMsg) =>
            _ben.Ask(CSMsgID.ReqChat, new() { Chat = new() { ReceiverId = AnnaId, Content = words, PriType = type } });

        IEnumerable<string> Heard() => ChatMgr.Instance.GetChatMsgDatas(EChatType.PERSONAL_CHAT, _benId)
            .Where(line => line.UserId == _benId).Select(static line => line.Msg);
    }

    /// <summary>Else the others would search with the same player again, and wait once more. All of them see it.</summary>
    [Fact]
    public void WhoSleepsThroughAFoundMatchIsNotReady()
    {
        var team = _ben.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Mirevo } }).TeamGame.TeamId;
        TeamManager.Instance.ReqJoinTeam(new() { TeamId = team });
        _game.Until(() => SaysButton("Unready"));
        Assert.Equal(RESULT.Success, _ben.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } }).ErrCode);
        _game.AdvanceServer(2);
        _game.Until(() => UIHallMatch.HasInstance);
        _ben.TakeEarly();
        _game.AdvanceServer(20);
        _game.Until(() => SaysButton("Ready"));
        _game.Settle();
        _ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        var told = Assert.Single(_ben.TakeEarly().Select(static news => news.Body.TeamReady).OfType<CSNtfTeamReady>());
        Assert.Equal((AnnaId, false), (told.Id, told.IsReady));
        Assert.False(UIHallMatch.HasInstance);

        static bool SaysButton(string words) => UIHallMain.HasInstance
            && UIHallMain.Instance.Node.GetAllBelow<UICityStartChess>().Single().Node.GetAllBelow<TextGraphic>()
                .Any(text => text.Content == words);
    }
}

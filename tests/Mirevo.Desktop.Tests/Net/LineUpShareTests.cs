namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class LineUpShareTests
{
    /// <summary>What others send can be anything.</summary>
    [Fact]
    public void OfWhatOthersSendOnlyPiecesThatExistAreShown()
    {
        using var game = new OnlineGame(withConfig: true);
        ConfigManagerProcessor.LoadAllConfig();
        foreach (var (json, pieces) in new (string, int)[]
        {
            ("", 0), ("no line-up", 0), ("[]", 0), ("{}", 0), ("""{"chessIds":null}""", 0), ("""{"chessIds":[]}""", 0),
            ("""{"chessIds":["0","abc","-1"]}""", 0), ("""{"chessIds":["1001100"],"id":null}""", 0), ("""{"chessIds":["1001100","abc","1001","4294967296"],"name":"<size=99>"}""", 2),
            ($$"""{"chessIds":[{{string.Join(',', Enumerable.Repeat("\"1001100\"", 10_000))}}]}""", 15),
        })
            Assert.Equal(pieces, RecommendBaseItem.Read(json)?.GetChessCardRes.Count ?? 0);
    }

    [Fact]
    public void AFriendGetsTheLineUpAndNothingElseUnderItsName()
    {
        using var game = new OnlineGame(withConfig: true);
        ConfigManagerProcessor.LoadAllConfig();
        game.EnterLobby();
        var friend = FriendsDataMgr.Instance.GetSortedFriendIdsByType(FRIENDTYPE.Follow)[0];
        List<ChatMsgData> kept = [];
        ChatMgr.Instance.PrivateChatMsgDlg.Add(kept.Add);
        var advice = FormationRecommendManager.Instance;
        advice.ReqRecommendOfficial();
        game.Until(() => advice.ListRecommendOfficial.Count > 0);
        var official = advice.ListRecommendOfficial[0];

        game.Settle();
        ChatMgr.Instance.OnPrivateChatClick(friend, official);
        game.Until(() => kept.Count > 0);
        Assert.Equal(official.chessIds, RecommendBaseItem.Read(kept[0].Msg)!.chessIds);

        game.Settle();
        bool? isTaken = null;
        ChatMgr.Instance.ReqSendChat(new("""{"chessIds":["buy gold here"]}""", ReceiverId: friend), source: CHATSOURCETYPE.RecommendShare,
            ended: taken => isTaken = taken);
        game.Until(() => isTaken != null);
        Assert.False(isTaken);
    }
}

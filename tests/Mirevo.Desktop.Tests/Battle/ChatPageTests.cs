namespace Mirevo.Desktop.Tests.Battle;

[Collection(nameof(Battle))]
public class ChatPageTests
{
    /// <summary>A translated message may be higher than before, and out of sight.</summary>
    [Fact]
    public void TheTeamsPageGoesToTheTranslation()
    {
        using var match = new ShownMatch("match-team");
        for (var i = 0; i < 30; i++)
            ChatMgr.Instance.TellCamp(match.Player, new BattleChatCampInfo(CampMsgType.Text, $"{i}"));
        UIChat.ShowPopup();
        match.Run(.5f);
        var (page, first) = (UIChat.Instance.CampChatView.ScrollViewFiller, ChatMgr.Instance.GetChatMsgDatas(EChatType.CAMP_CHAT)[0].MsgId);
        UIChat.Instance.Tabs.TabClickEvent.Invoke(1);
        match.Run(.5f);
        Assert.True(page.IsShowEnd);

        ChatMgr.Instance.OnTranslateStateRefresh.Invoke(first);
        match.Run(.5f);
        Assert.Equal(0, page.Scroll.Content!.AnchoredPosition.Y, .5f);
        UIChat.Instance.Close();
    }

    /// <summary>Also those of a custom match, whose players don't read it.</summary>
    [Fact]
    public void OnlookersReadAboutWhomTheyWatch()
    {
        using var match = new ShownMatch("match");
        (BattleLogicHelper.CreateInfo!.PvpMode, BattleLogicHelper.CreateInfo.TeamGroup) = (PVPMODE.Custom, TEAMGROUP.TypeObserver);
        var wasInMatch = OnlineState.IsAt[(int)Place.Match];
        OnlineState.IsAt[(int)Place.Match] = static () => true;
        UIChat.OpenUI(EChatType.WATCH_CHAT);
        var page = UIChat.Instance.WatchChatView;
        page.GroupBtn.TabClickEvent.Invoke(1);
        var other = BattleLogicHelper.PlayerList.First(player => player != match.Player);
        Say("Look at the bench");
        Assert.Empty(page.ScrollViewFiller.ItemsParams);
        BattleLogicHelper.LockPlayer = other;
        Say("Three of them!");
        match.Run(.1f);
        Assert.Equal(["Look at the bench", "Three of them!"], page.ScrollViewFiller.ItemsParams.Select(static line => line.Msg));
        UIChat.Instance.Close();
        ChatMgr.Instance.CleraData();
        OnlineState.IsAt[(int)Place.Match] = wasInMatch;

        void Say(string words) => MatchChat.Instance.OnNtfPvpChat(new()
        {
            Id = "rob", UserName = "Rob", Index = 8, IsWatcher = true, ChatType = CHATTYPE.BattleObserver,
            Content = $$"""{"Camp":{{other.CampId}},"Content":"{{words}}"}""",
        });
    }

    [Fact]
    public void TheChatTakesWhatIsTyped()
    {
        using var match = new ShownMatch("match");
        var wasInMatch = OnlineState.IsAt[(int)Place.Match];
        OnlineState.IsAt[(int)Place.Match] = static () => true;
        UIChat.OpenUI(EChatType.BATTLE_CHAT);
        OnlineState.IsAt[(int)Place.Match] = wasInMatch;
        match.Run(.1f);
        Input.Send(InputEvent.Text("Good luck"));
        match.Run(.1f);
        Assert.Equal("Good luck", UIChat.Instance.Input.Text);
        UIChat.Instance.Close();
    }

    /// <summary>Players of custom matches have no page for onlookers.</summary>
    [Fact]
    public void PlayersHearTheReferee()
    {
        using var match = new ShownMatch("match");
        BattleLogicHelper.CreateInfo!.PvpMode = PVPMODE.Custom;
        MatchChat.Instance.OnNtfPvpChat(
            new() { Id = "rob", UserName = "Rob", Index = 8, IsWatcher = true, ChatType = CHATTYPE.Battle, Content = "A pause?" });
        Assert.Equal([("Rob", "A pause?")],
            ChatMgr.Instance.GetChatMsgDatas(EChatType.BATTLE_CHAT).Select(static line => (line.UserName, line.Msg)));
        ChatMgr.Instance.CleraData();
    }

    /// <summary>The old match is cleared away, and its chat with it, while others go on talking.</summary>
    [Fact]
    public void WhoComesBackMissesNothing()
    {
        using var match = new ShownMatch("match");
        var chat = ChatMgr.Instance;
        BattleConnector.Instance.LoginParam = new BattleLoginParam { BattleId = BattleLogicHelper.CreateInfo!.BattleId };
        MatchChat.Instance.NtfHistoyChatMsg(new() { PvpChat = { new CSNtfPvpChat { Id = "ben", Content = "before" } } });
        BattleConnector.Instance.LoginParam = null;
        MatchChat.Instance.OnNtfPvpChat(new() { Id = "ben", Content = "meanwhile" });
        chat.CleraData();
        UIBattleInfoPanel.Instance.Install();
        Assert.Equal(["before", "meanwhile"], chat.GetChatMsgDatas(EChatType.BATTLE_CHAT).Select(line => line.Msg));
        chat.CleraData();
    }
}

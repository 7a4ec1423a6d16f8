namespace Mirevo.Client.Social;

/// <summary>Private messages. They are kept from one start to the next.</summary>
sealed class PrivateChat(ChatMgr chat)
{
    readonly Dictionary<string, List<ChatMsgData>> _talks = [];
    PrivateHistory? _history;

    /// <summary>With whom the player talks, or could.</summary>
    public readonly Talkers Talkers = new();

    /// <summary>With whom the player wrote last, also before the program was started; empty for nobody.</summary>
    public string LatestTalker => _history?.Lines is [.., var last] ? _history.PartnerIn(last) : "";

    public void Say(SendChatData line, PriChatType type, CHATSOURCETYPE source, Action<bool>? ended)
    {
        if (FriendsDataMgr.Instance.IsPlayerInBlacklist(line.ReceiverId)) // no answer would arrive
        {
            UIPopupTips.ShowLocalized("Chat_Blocked");
            ended?.Invoke(false);
            return;
        }
        Hall.Ask(new CSReqChat { ReceiverId = line.ReceiverId, Content = line.Content, EmotionId = line.ExpressionId,
            PriType = type, SourceType = source },
            ended: answer =>
            {
                var isTaken = chat.Rules.IsTaken(EChatType.PERSONAL_CHAT, answer);
                if (isTaken)
                    Keep(new CSNtfChat
                    {
                        SenderId = SelfPlayerInfo.UserId, RecverId = line.ReceiverId, EmotionId = line.ExpressionId, SourceType = source,
                        Content = answer!.Rsp.Chat?.Content ?? Localization.GetText("Chat_Replace"), Timestamp = Util.GetSvrUtcTime(),
                    });
                ended?.Invoke(isTaken);
            }, quiet: true);
    }

    /// <summary>Names and faces may have come, or changed, since the messages.</summary>
    public List<ChatMsgData> With(string id)
    {
        var talk = TalkWith(id);
        for (var i = 0; i < talk.Count; i++)
            talk[i] = talk[i].UpdatePlayerBaseInfo();
        return talk;
    }

    /// <summary>Reads what this player has written and heard before.</summary>
    public void Read(string userId)
    {
        _history = userId == "" ? null : PrivateHistory.Of(userId);
        foreach (var line in _history?.Lines ?? [])
        {
            Show(line);
            Talkers.Of(_history!.PartnerIn(line));
        }
        if (Talkers.HasNews)
            chat.Unread[EChatType.PERSONAL_CHAT] = true;
    }

    public void Clear()
    {
        _talks.Clear();
        Talkers.Clear();
    }

    /// <summary>Deletes a talk, here and in its file.</summary>
    public void Forget(string userId)
    {
        _talks.Remove(userId);
        chat.Lines.ForgetTime(KeyOf(userId));
        _history?.Forget(userId);
        chat.Latest.Remove(latest => latest.ChatType == CHATTYPE.Personal
            && (latest.MsgData.UserId == userId || latest.MsgData.ReceiverId == userId));
        Talkers.Remove(userId);
    }

    [CsTcpMsgCallback(CSMsgID.NtfChat)]
    void NtfPrivateChat(CSNtfChat line)
    {
        if (!ChatRules.IsHeard(line.SenderId) || SelfPlayerInfo.IsSelf(line.SenderId))
            return;
        if (GameSettings.Instance.ShieldPrivate && !HasWrittenTo(line.SenderId)
            && !FriendsDataMgr.Instance.CheckFriendStatuByIdWithHalvexByType(line.SenderId, FRIENDTYPE.FollowEachOther))
            return;
        line.RecverId = SelfPlayerInfo.UserId;
        _history ??= PrivateHistory.Of(SelfPlayerInfo.UserId);
        if (!_history.Lines.Contains(line)) // after a broken connection the server repeats what may have been lost
            Keep(line);
    }

    /// <summary>Whoever is written to may answer.</summary>
    bool HasWrittenTo(string id) =>
        _talks.TryGetValue(id, out var talk) && talk.Exists(static line => SelfPlayerInfo.IsSelf(line.UserId));

    /// <summary>Files a line that is new.</summary>
    void Keep(CSNtfChat line)
    {
        _history ??= PrivateHistory.Of(SelfPlayerInfo.UserId);
        _history.Add(line);
        var message = Show(line);
        if (!SelfPlayerInfo.IsSelf(line.SenderId))
        {
            AudioManager.PlayEffect("Sound/UI:tipsopen");
            Talkers.NoteNews(line.SenderId);
            if (Talkers.Open?.UserId != line.SenderId)
                chat.Unread[EChatType.PERSONAL_CHAT] = true;
        }
        chat.Latest.Add(message, CHATTYPE.Personal);
        chat.PrivateChatMsgDlg.Invoke(message);
        Talkers.Changed.Invoke();
    }

    ChatMsgData Show(CSNtfChat line)
    {
        var partner = _history!.PartnerIn(line);
        var message = chat.Lines.Number(ChatMsgData.Creat(line), KeyOf(partner));
        TalkWith(partner).Add(message);
        return message;
    }

    /// <summary>Always the same, because a window that shows it relies on it.</summary>
    List<ChatMsgData> TalkWith(string id)
    {
        if (!_talks.TryGetValue(id, out var talk))
            _talks.Add(id, talk = []);
        return talk;
    }

    static string KeyOf(string userId) => "@" + userId;
}

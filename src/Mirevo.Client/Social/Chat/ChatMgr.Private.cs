/*
 * Sends and receives private messages and files them by the other player of the talk. A sent line
 * that the server took and a received line that passes the filters both end in KeepPrivate, which
 * adds them to _history, then to the talk's list in _privateMsgDict, and then tells listeners.
 * ReadHistory fills the same lists from stored lines, without the sound or PrivateChatMsgDlg.
 * _history has to be set before any line becomes a message, because it names the partner.
 */
namespace Mirevo.Client.Social;

/// <summary>Private messages. They are kept from one start to the next.</summary>
public partial class ChatMgr
{
    readonly Dictionary<string, List<ChatMsgData>> _privateMsgDict = [];
    PrivateHistory? _history;

    /// <summary>Somebody has written to the player, or the player to somebody.</summary>
    public readonly Signal<ChatMsgData> PrivateChatMsgDlg = new();

    /// <param name="ended">Gets whether the server has taken it.</param>
    public void ReqSendChat(SendChatData line, PriChatType type = PriChatType.NormalMsg, CHATSOURCETYPE source = CHATSOURCETYPE.Player,
        Action<bool>? ended = null) =>
        Hall.Ask(new CSReqChat { ReceiverId = line.ReceiverId, Content = line.Content, EmotionId = line.ExpressionId,
            PriType = type, SourceType = source },
            ended: answer =>
            {
                var isTaken = CheckAnswer(EChatType.PERSONAL_CHAT, answer);
                // The player's own line is filed only once taken, with the words the server sent
                // back rather than those typed. CheckAnswer must refuse a null answer, since it is
                // read here.
                if (isTaken)
                    KeepPrivate(new CSNtfChat
                    {
                        SenderId = SelfPlayerInfo.UserId, RecverId = line.ReceiverId, EmotionId = line.ExpressionId, SourceType = source,
                        Content = answer!.Rsp.Chat?.Content ?? Localization.GetText("Chat_Replace"), Timestamp = Util.GetSvrUtcTime(),
                    });
                ended?.Invoke(isTaken);
            }, quiet: true);

    /// <summary>Shows a line-up to one player.</summary>
    /// <inheritdoc cref="OnRecommendClick"/>
    public void OnPrivateChatClick(string receiver, object? lineup)
    {
        if (lineup != null)
            ReqSendChat(new(RecordJson.Write(lineup), ReceiverId: receiver), source: CHATSOURCETYPE.RecommendShare);
    }

    /// <summary>Blocks or allows private messages from players who aren't mutual followers.</summary>
    public void ReqIsShieldPrivate(bool isShield) =>
        Hall.Ask(new CSReqShieldChat { Opening = isShield }, () => GameSettings.Instance.ShieldPrivate = isShield);

    [CsTcpMsgCallback(CSMsgID.NtfChat)]
    void NtfPrivateChat(CSTcpMsg msg)
    {
        // The player's own lines are dropped because ReqSendChat files them itself; they would
        // appear twice.
        if (msg.Ntf.Chat is not { } line || !IsHeard(line.SenderId) || SelfPlayerInfo.IsSelf(line.SenderId))
            return;
        // HasWrittenTo looks only at the lists in memory, so after ClearTalks or DelTalker a
        // stranger is blocked again until the player writes anew.
        if (GameSettings.Instance.ShieldPrivate && !HasWrittenTo(line.SenderId)
            && !FriendsDataMgr.Instance.CheckFriendStatuByIdWithHalvexByType(line.SenderId, FRIENDTYPE.FollowEachOther))
            return;
        line.RecverId = SelfPlayerInfo.UserId;
        KeepPrivate(line);
    }

    /// <summary>Whoever is written to may answer.</summary>
    bool HasWrittenTo(string id) =>
        _privateMsgDict.TryGetValue(id, out var talk) && talk.Exists(static line => SelfPlayerInfo.IsSelf(line.UserId));

    /// <summary>Files a line that is new.</summary>
    void KeepPrivate(CSNtfChat line)
    {
        _history ??= PrivateHistory.Of(SelfPlayerInfo.UserId);
        _history.Add(line);
        var message = AddPrivateChatMsgData(line);
        if (!SelfPlayerInfo.IsSelf(line.SenderId))
        {
            AudioManager.PlayEffect("Sound/UI:tipsopen");
            NoteNews(line.SenderId);
            SetRedPointState(EChatType.PERSONAL_CHAT, true);
            // One message is held per sender: if two arrive before ShowPrivateInMatch runs, only
            // the second flies.
            if (OnlineState.InMatch)
                _flyingSoon[line.SenderId] = message;
        }
        AddLastChatData(message, CHATTYPE.Personal);
        PrivateChatMsgDlg.Invoke(message);
        ChatStateDlg.Invoke();
    }

    ChatMsgData AddPrivateChatMsgData(CSNtfChat line)
    {
        var partner = _history!.PartnerIn(line);
        var message = ChatMsgData.Creat(line);
        (message.MsgId, message.NeedShowTime) = (GetMsgId(), GetChatIsShowTime(EChatType.PERSONAL_CHAT, line.Timestamp, partner));
        ListOfTalk(partner).Add(message);
        return message;
    }

    /// <summary>Always the same, because a window that shows it relies on it.</summary>
    List<ChatMsgData> ListOfTalk(string id)
    {
        // The list stays the same until ClearTalks or DelTalker drops its entry; one held from
        // before then gets no new lines.
        if (!_privateMsgDict.TryGetValue(id, out var talk))
            _privateMsgDict.Add(id, talk = []);
        return talk;
    }

    /// <summary>Names and faces may have come, or changed, since the messages.</summary>
    List<ChatMsgData> TalkWith(string id)
    {
        var talk = ListOfTalk(id);
        // Replaces entries by index, so that the list a window holds shows the updated messages
        // too.
        for (var i = 0; i < talk.Count; i++)
            talk[i] = talk[i].UpdatePlayerBaseInfo();
        return talk;
    }

    /// <summary>
    /// Adds to the lists without emptying them, so run ClearTalks first or lines double. An empty
    /// id leaves no history and reads nothing.
    /// </summary>
    void ReadHistory(string userId)
    {
        _history = userId == "" ? null : PrivateHistory.Of(userId);
        foreach (var line in _history?.Lines ?? [])
        {
            AddPrivateChatMsgData(line);
            TalkerOf(_history!.PartnerIn(line));
        }
        if (_talkers.Exists(static talker => talker.IsNew))
            SetRedPointState(EChatType.PERSONAL_CHAT, true);
    }

    /// <summary>
    /// Empties memory only: _history keeps its lines, and later ones are still added to it.
    /// </summary>
    void ClearTalks()
    {
        _privateMsgDict.Clear();
        _talkers.Clear();
        ChatStateDlg.Invoke();
    }
}

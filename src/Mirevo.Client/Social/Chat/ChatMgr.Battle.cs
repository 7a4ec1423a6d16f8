namespace Mirevo.Client.Social;

/// <summary>What is said during a match: to all, or to the own side.</summary>
public partial class ChatMgr
{
    /// <summary>Stands for who isn't a player of the match, as number and as side.</summary>
    public const uint NoPlayer = 2000;

    /// <summary>Seconds until the player may try again.</summary>
    const int WaitAfterFailure = 6;

    readonly List<ChatMsgData> _battleList = [], _campList = [];

    /// <summary>When the player may speak again, by the server's clock.</summary>
    readonly Dictionary<EChatType, long> _intervalDict = [];
    int _lastMsgId;

    /// <summary>Somebody has said something.</summary>
    public readonly Signal<ChatMsgData> BattleChatMsgDlg = new(), BattleCampChatMsgDlg = new();

    public readonly Signal OnClearChatDlg = new();

    /// <summary>Repeats what was said before the player came. The match calls it when its players are known.</summary>
    public Action? ChatHistoryEvent;

    /// <summary>A message shows its translation now, or its own words again. Names the message.</summary>
    [Pending]
    public readonly Signal<int> OnTranslateStateRefresh = new();

    static uint SelfCampId => BattleLogicHelper.HostPlayer?.CampId ?? NoPlayer;

    /// <summary>Everything said in a channel of the match, oldest first. Grows with it.</summary>
    public List<ChatMsgData> GetChatMsgDatas(EChatType channel) => channel == EChatType.CAMP_CHAT ? _campList : _battleList;

    /// <summary>Seconds until the player may speak again.</summary>
    public int GetChatRefreshTime(EChatType channel) => (int)Math.Max(0, _intervalDict.GetValueOrDefault(channel) - Util.GetSvrUtcTime());

    public void ReqPvpChat(SendChatData line) => SayInBattle(CHATTYPE.Battle, line);

    /// <summary>To all, in a match that can be paused.</summary>
    public void ReqObCompetoptrChat(SendChatData line) => SayInBattle(CHATTYPE.BattleCompetotpr, line);

    public void ReqPvPCampChat(SendChatData line) => SayInBattle(CHATTYPE.Camp, line);

    /// <summary>Shows the player what a member of the own side does.</summary>
    public void TellCamp(ChessPlayerBridge player, params BattleChatCampInfo[] parts)
    {
        if (player.CampId == SelfCampId)
            AddBattleMsgData(new CSNtfPvpChat { ChatType = CHATTYPE.Camp, Id = player.Data.UserId, Index = player.ID, Content = CampLine.Write(parts) });
    }

    static void SayInBattle(CHATTYPE channel, SendChatData line) => BattleConnector.SendMsg(
        new CSTcpMsg(CSMsgID.ReqPvpChat, new CSReqPvpChat { ChatType = channel, Content = line.Content, Emotion = line.ExpressionId,
            QuickChat = line.ShortcutIndex,
            PvpId = channel == CHATTYPE.Battle && BattleLogicHelper.CreateInfo is { IsWatch: true, BattleId: var watched } ? watched : 0 }),
        Instance.RspPvpChat);

    /// <param name="answer">Null if none came.</param>
    void RspPvpChat(CSTcpMsg? answer)
    {
        if (answer?.Rsp is { ErrCode: RESULT.Success, PvpChat: { } accepted })
            _intervalDict[accepted.ChatType == CHATTYPE.Camp ? EChatType.CAMP_CHAT : EChatType.BATTLE_CHAT] = accepted.NextSendTime;
        else
        {
            UIPopupTips.Show(answer is null ? Localization.GetText("Common_TimeOut") : GameUtil.GetErrorCodeMsg((uint)answer.Rsp.ErrCode));
            _intervalDict[EChatType.BATTLE_CHAT] = _intervalDict[EChatType.CAMP_CHAT] = Util.GetSvrUtcTime() + WaitAfterFailure;
        }
    }

    [CsTcpMsgCallback(CSMsgID.NtfPvpChat)]
    internal void OnNtfPvpChat(CSTcpMsg msg)
    {
        if (msg.Ntf.PvpChat is not { } line)
            return;
        if (ChatHistoryEvent is null)
            AddBattleMsgData(line);
        else
            ChatHistoryEvent += () => AddBattleMsgData(line, isHistory: true); // the match is still being built
    }

    [CsTcpMsgCallback(CSMsgID.NtfHistoyChatMsg)]
    internal void NtfHistoyChatMsg(CSTcpMsg msg)
    {
        if (msg.Ntf.HistroyChatMsg is not { PvpChat: { Count: > 0 } lines })
            return;
        var match = BattleConnector.Instance.LoginParam?.BattleId;
        ChatHistoryEvent = () =>
        {
            if (BattleLogicHelper.CreateInfo?.BattleId != match)
                return; // it was never entered
            foreach (var line in lines)
                AddBattleMsgData(line, isHistory: true);
        };
    }

    internal void AddBattleMsgData(CSNtfPvpChat line, bool isHistory = false)
    {
        if (FriendsDataMgr.Instance.IsPlayerInBlacklist(line.Id) || CommonHelper.CheckPlayerInBlockList(line.Id))
            return;
        var speaker = BattleLogicHelper.GetPlayer(line.Index);
        var isCamp = line.ChatType == CHATTYPE.Camp;
        if (isCamp && (speaker?.CampId ?? NoPlayer) != SelfCampId)
            return;
        var data = new ChatMsgData
        {
            MsgId = ++_lastMsgId,
            UserId = line.Id,
            UserName = speaker?.Data.UserName ?? line.UserName,
            HeadIconId = speaker?.Data.HeadIconId ?? line.HeadPic,
            HeadPicFrame = speaker?.GetShowItem(ITEMTYPE.HeadPicFrame) ?? 0,
            BubbleId = speaker?.GetShowItem(ITEMTYPE.ChatBubble) ?? 0,
            PlayerIndex = speaker?.ID ?? NoPlayer,
            Msg = line.Content,
            ExpressionId = line.Emotion,
            time = (long)Time.Real,
        };
        GetChatMsgDatas(isCamp ? EChatType.CAMP_CHAT : EChatType.BATTLE_CHAT).Add(data);
        if (isCamp && !SelfPlayerInfo.IsSelf(line.Id))
            SetRedPointState(EChatType.CAMP_CHAT, true);
        if (!isHistory && UIBarragePanel.HasInstance && !CampLine.Is(data.Msg))
            UIBarragePanel.Instance.SendBattleText(data);
        (isCamp ? BattleCampChatMsgDlg : BattleChatMsgDlg).Invoke(data);
    }

    void ClearBattle()
    {
        _battleList.Clear();
        _campList.Clear();
        _intervalDict.Clear();
        SetRedPointState(EChatType.CAMP_CHAT, false);
        OnClearChatDlg.Invoke();
    }
}

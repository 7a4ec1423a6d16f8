namespace Mirevo.Client.Battle;

/// <summary>What the chat knows of matches.</summary>
public static class MatchChatMembers
{
    extension(ChatMgr)
    {
        /// <summary>Whether the player reads what onlookers say: always as one of them, else only in some modes.</summary>
        public static bool GetBattleCanShowWatchDanmaku() => BattleLogicHelper.CreateInfo is { } match
            && (match.IsWatch || CfgDataMgr.Instance.GetModeDataCfgInfo(match.PvpMode) is { CanShowAudienceChat: true });

        /// <summary>The side of the player who is watched.</summary>
        public static int LockedCamp => (int?)BattleLogicHelper.LockPlayer?.CampId ?? ChatMgr.PublicCamp;
    }

    extension(ChatMgr chat)
    {
        /// <inheritdoc cref="MatchChat.SaidToAll"/>
        public Signal<ChatMsgData> BattleChatMsgDlg => MatchChat.Instance.SaidToAll;

        /// <inheritdoc cref="MatchChat.SaidToAll"/>
        public Signal<ChatMsgData> BattleCampChatMsgDlg => MatchChat.Instance.SaidToCamp;

        /// <inheritdoc cref="MatchChat.SaidByOnlooker"/>
        public Signal<ChatMsgData, int> BattleWatchChatMsgDlg => MatchChat.Instance.SaidByOnlooker;

        /// <inheritdoc cref="MatchChat.History"/>
        public Action? ChatHistoryEvent { get => MatchChat.Instance.History; set => MatchChat.Instance.History = value; }

        /// <param name="ended">Gets whether the server has taken it.</param>
        public void ReqPvpChat(SendChatData line, Action<bool>? ended = null) => MatchChat.Instance.Say(CHATTYPE.Battle, line, ended);

        /// <summary>To all, in a match that can be paused.</summary>
        /// <param name="ended">Gets whether the server has taken it.</param>
        public void ReqObCompetoptrChat(SendChatData line, Action<bool>? ended = null) =>
            MatchChat.Instance.Say(CHATTYPE.BattleCompetotpr, line, ended);

        /// <param name="ended">Gets whether the server has taken it.</param>
        public void ReqPvPCampChat(SendChatData line, Action<bool>? ended = null) => MatchChat.Instance.Say(CHATTYPE.Camp, line, ended);

        /// <param name="camp">The side that it is about, or <see cref="ChatMgr.PublicCamp"/>.</param>
        /// <param name="ended">Gets whether the server has taken it.</param>
        public void ReqPVPWatchChat(SendChatData line, int camp, Action<bool>? ended = null) => MatchChat.Instance.Say(
            BattleLogicHelper.CreateInfo is { IsWatch: true } ? CHATTYPE.Watcher : CHATTYPE.BattleObserver,
            line with { Content = RecordJson.Write(new WatchInfo { Camp = camp, Content = line.Content }) }, ended);

        /// <inheritdoc cref="MatchChat.TellCamp"/>
        public void TellCamp(ChessPlayerBridge player, params BattleChatCampInfo[] parts) => MatchChat.Instance.TellCamp(player, parts);

        /// <summary>Whether a message is one of those that the player wants to see fly by.</summary>
        public bool IsPublicWatchChat(int msgId) =>
            chat.GetChatMsgDatas(EChatType.WATCH_CHAT).Exists(message => message.MsgId == msgId);

        /// <summary>Whether a message is about the side that is watched.</summary>
        public bool IsCurLockPlayerWatchChat(int msgId) =>
            chat.GetChatMsgDatas(EChatType.WATCH_CHAT, camp: ChatMgr.LockedCamp).Exists(message => message.MsgId == msgId);
    }
}

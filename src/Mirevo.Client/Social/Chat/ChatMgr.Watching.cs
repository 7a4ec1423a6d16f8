namespace Mirevo.Client.Social;

/// <summary>What onlookers say: to all of them, or to those who follow the same side.</summary>
public partial class ChatMgr
{
    public const int PublicCamp = -1;

    readonly Dictionary<int, List<ChatMsgData>> _watchChatMsgDict = [];

    /// <summary>Private messages that fly over the match as soon as their senders are known.</summary>
    readonly Dictionary<string, ChatMsgData> _flyingSoon = [];

    /// <summary>An onlooker has said something, and about which side.</summary>
    public readonly Signal<ChatMsgData, int> BattleWatchChatMsgDlg = new();

    /// <summary>Whether the player reads what onlookers say: always as one of them, else only in some modes.</summary>
    public static bool GetBattleCanShowWatchDanmaku() => BattleLogicHelper.CreateInfo is { } match
        && (match.IsWatch || CfgDataMgr.Instance.GetModeDataCfgInfo(match.PvpMode) is { CanShowAudienceChat: true });

    /// <summary>The side of the player who is watched.</summary>
    public static int LockedCamp => (int?)BattleLogicHelper.LockPlayer?.CampId ?? PublicCamp;

    /// <param name="camp">The side that it is about, or <see cref="PublicCamp"/>.</param>
    /// <param name="ended">Gets whether the server has taken it.</param>
    public void ReqPVPWatchChat(SendChatData line, int camp, Action<bool>? ended = null) =>
        SayInBattle(BattleLogicHelper.CreateInfo is { IsWatch: true } ? CHATTYPE.Watcher : CHATTYPE.BattleObserver,
            line with { Content = RecordJson.Write(new WatchInfo { Camp = camp, Content = line.Content }) }, ended);

    /// <summary>Whether a message is one of those that the player wants to see fly by.</summary>
    public bool IsPublicWatchChat(int msgId) => WatchersOf(PublicCamp).Exists(message => message.MsgId == msgId);

    /// <inheritdoc cref="IsPublicWatchChat"/>
    public bool IsCurLockPlayerWatchChat(int msgId) => WatchersOf(LockedCamp).Exists(message => message.MsgId == msgId);

    List<ChatMsgData> WatchersOf(int camp)
    {
        if (!_watchChatMsgDict.TryGetValue(camp, out var list))
            _watchChatMsgDict.Add(camp, list = []);
        return list;
    }

    void AddWatchMsgData(ChatMsgData message, bool isHistory)
    {
        var said = WatchInfo.Read(message.Msg);
        message.Msg = Util.RemoveRichTextChar(said.IsSystem ? Localization.GetText(said.Content, message.UserName) : said.Content);
        if (said.IsSystem)
            message.Type = MsgType.System;
        (message.MsgId, message.NeedShowTime) = (GetMsgId(), GetChatIsShowTime(EChatType.WATCH_CHAT, message.SendTime));
        WatchersOf(said.Camp).Add(message);
        BattleWatchChatMsgDlg.Invoke(message, said.Camp);
        if (!isHistory)
            FlyingOfOnlookersDlg.Invoke(message);
    }

    void ShowPrivateInMatch()
    {
        if (_flyingSoon.Count == 0)
            return;
        foreach (var (id, message) in _flyingSoon)
            if (PlayerInfoManager.Instance.GetPlayerInfo(id) is { UserName.Length: > 0 })
            {
                _flyingSoon.Remove(id);
                FlyingToPlayerDlg.Invoke(message.UpdatePlayerBaseInfo());
            }
    }
}

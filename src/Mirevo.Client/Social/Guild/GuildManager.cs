namespace Mirevo.Client.Social;

/// <summary>The player's guild, and the way into one. Tells of changes by <see cref="CEvent"/>.</summary>
public partial class GuildManager : Singleton<GuildManager>, IPlayerData
{
    readonly HashSet<string> _guildApplyedList = [];

    /// <summary>When the player left a guild, in Unix seconds; 0 if another can be joined at once.</summary>
    long _exitTimeTick;

    public CGuild Guild { get; } = new();

    /// <summary>For players without a guild, like the next one.</summary>
    public List<CGuild.Brief> GuildRecommendList { get; } = [];

    public List<CGuild.Brief> GuildInviteList { get; } = [];

    /// <summary>Seconds for which a player who has left a guild can't join or found another.</summary>
    public static long RejoinCd => CfgDataMgr.Instance.GetGuildCommonCfg()?.RejoinCd ?? 0;

    /// <summary>Seconds until the player can join or found a guild.</summary>
    public long ExitCD => _exitTimeTick == 0 ? 0 : Math.Max(0, _exitTimeTick + RejoinCd - Util.GetSvrUtcTime());

    public override void Initialize() => Hear(HallConnector.Instance.Network);

    [Order(3)]
    void IPlayerData.Logout() => Logout();

    public void Logout()
    {
        ClearGuild();
        _exitTimeTick = 0;
    }

    /// <param name="showTips">Tells the player if there is none.</param>
    public bool HasGuild(bool showTips = false)
    {
        if (!Guild.Validate && showTips)
            UIPopupTips.ShowLocalized("Guild_Join_TipsContent_03");
        return Guild.Validate;
    }

    public bool HasApplyedThisGuild(string id) => _guildApplyedList.Contains(id);

    /// <param name="showTips">Tells the player if the right is missing.</param>
    public bool HasAuthority(int authority, bool showTips = false)
    {
        var may = Guild.HasAuthority(SelfPlayerInfo.UserId ?? "", authority);
        if (!may && showTips)
            Refusals.Show(RESULT.GuildNoRight);
        return may;
    }

    public int GetCountByRoleType(GUILDROLETYPE role) => Guild.Members.Count(member => member.Role == role);

    /// <summary>Whether one more can have the role. Everybody counts as a member.</summary>
    public bool HasRoleTypeEnough(GUILDROLETYPE role) =>
        (role == GUILDROLETYPE.Member ? Guild.Members.Count : GetCountByRoleType(role))
            < GuildUtility.GetRoleNumberLimitByType(Guild.baseInfo.Level, role);

    /// <summary>Somebody invites the player, or waits for an answer.</summary>
    public bool HasRedPoint() => GuildInviteList.Count > 0 || Guild.HasApplyRedPoint();

    void ClearGuild()
    {
        Guild.Clear();
        ClearList();
        ChatMgr.Instance.ClearGuildChatMsg();
        if (ChatMgr.Instance.LastViewHallChatType == EChatType.GUILD_CHAT)
            ChatMgr.Instance.LastViewHallChatType = EChatType.ALL;
        SelfPlayerInfo.PlayerInfo.GuildInfo.ClearGuildInfo();
    }

    void ClearList()
    {
        GuildRecommendList.Clear();
        GuildInviteList.Clear();
        _guildApplyedList.Clear();
    }

    /// <param name="hasToWait">Nobody waits after having been removed.</param>
    void LeaveGuild(bool hasToWait, string tip)
    {
        if (!Guild.Validate)
            return;
        ClearGuild();
        _exitTimeTick = hasToWait ? Util.GetSvrUtcTime() : 0;
        Fire(new CEvent.GuildExit());
        TellChange(GuildAttachTitleType.GuildApply);
        UIPopupTips.ShowLocalized(tip);
    }

    static void Fire<T>(T news) where T : IEvent => CEventManager.FireEvent(Instance, news);

    static void TellChange(GuildAttachTitleType list, bool hasOthers = false) =>
        Fire(new CEvent.GuildListRefresh(list) { HasOthers = hasOthers });

    static void TellUpdate(bool showTips)
    {
        if (showTips)
            UIPopupTips.ShowLocalized("Guild_Join_TipsContent_06");
    }
}

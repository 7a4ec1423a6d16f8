namespace Mirevo.Client.Social;

/// <summary>The player's guild, as the server has told it.</summary>
public partial class CGuild
{
    /// <summary>Days of the log that are kept if the table doesn't say it.</summary>
    const int LogDays = 30;

    readonly List<Member> _members = [];
    readonly List<ApplyPlayer> _applyPlayers = [];
    readonly List<InvitePlayer> _invitePlayers = [];
    readonly List<GuildLog> _logs = [];

    public GuildBaseInfo baseInfo { get; private set; } = new();

    /// <summary>Empty without a guild.</summary>
    public string ID => baseInfo.ID;

    /// <summary>The player is in a guild.</summary>
    public bool Validate => ID != "";

    public List<Member> Members => _members;

    /// <summary>Who waits for approval.</summary>
    public List<ApplyPlayer> ApplyPlayers => _applyPlayers;

    /// <summary>Whom the server recommends to invite.</summary>
    public List<InvitePlayer> InvitePlayers => _invitePlayers;

    /// <summary>Ids of players with an open invitation.</summary>
    public HashSet<string> InvitedPlayers { get; } = [];

    /// <summary>The latest last.</summary>
    public IReadOnlyList<GuildLog> Logs => _logs;

    /// <summary>The local player's entry.</summary>
    public Member? MemberMe => GetMember(SelfPlayerInfo.UserId ?? "");

    public static int MaxCacheLogDay => (int?)CfgDataMgr.Instance.GetGuildCommonCfg()?.MaxApplyMessage ?? LogDays;

    public Member? GetMember(string id) => _members.Find(member => member.Id == id);

    /// <summary>The leader may do everything.</summary>
    public bool HasAuthority(string id, int authority) => GetMember(id) is { } member
        && (member.Role == GUILDROLETYPE.Owner || CfgDataMgr.Instance.GetAuthorityByRoleType(member.Role)?.Contains(authority) == true);

    public bool HasApplyRedPoint() => _applyPlayers.Count > 0 && HasAuthority(SelfPlayerInfo.UserId ?? "", GuildAuthorityType.DealApply);

    /// <summary>Also true for members.</summary>
    public bool HasInvitedPlayer(string id) => InvitedPlayers.Contains(id) || GetMember(id) != null;

    /// <summary>Replaces everything but the invitations.</summary>
    public void OnSync(GuildBaseInfo info, GuildExtraInfo extra)
    {
        baseInfo = info.Clone();
        _members.Clear();
        _applyPlayers.Clear();
        _logs.Clear();
        foreach (var member in extra.Members)
            AddMember(new Member(member));
        foreach (var player in extra.Players)
            AddApply(new ApplyPlayer(player.Player, player.Ts));
        AddLogs(extra.Logs);
    }

    /// <summary>What is empty has not changed.</summary>
    public void OnSync(GuildAttr change)
    {
        if (change.Name != "")
            baseInfo.Name = change.Name;
        if (change.Notice != "")
            baseInfo.Notice = change.Notice;
        if (change.RecruitNotice != "")
            baseInfo.RecruitNotice = change.RecruitNotice;
        if (change.Language != "")
            baseInfo.Language = change.Language;
        if (change.Country != "")
            baseInfo.Country = change.Country;
        if (change.Province != 0)
            baseInfo.Province = change.Province;
        if (change.Sign > 0)
            baseInfo.Sign = change.Sign;
        if (change.Owner != "")
            (baseInfo.Owner, baseInfo.OwnerName) = (change.Owner, change.OwnerName);
        if (change.RequirePermit != GUILDPERMITTYPE.GuildpermitNull)
            (baseInfo.RequirePermit, baseInfo.RequireCup) = (change.RequirePermit == GUILDPERMITTYPE.GuildpermitLimit, change.RequireCup);
        if (change.Tags.Count > 0)
        {
            baseInfo.Tags.Clear();
            baseInfo.Tags.Add(change.Tags);
        }
        _members.ForEach(Mark);
    }

    public void AddMember(Member member)
    {
        Put(_members, member);
        baseInfo.MemberCount = _members.Count;
        Mark(member);
    }

    public void RemoveMember(string id)
    {
        GetMember(id)?.BaseInfo?.GuildInfo.ClearGuildInfo(); // can be invited again
        _members.RemoveAll(member => member.Id == id);
        baseInfo.MemberCount = _members.Count;
    }

    public void AddApply(ApplyPlayer player) => Put(_applyPlayers, player);

    public void RemoveApplyPlayer(string id) => _applyPlayers.RemoveAll(player => player.Id == id);

    /// <summary>Keeps them in order, and only those of the latest days.</summary>
    public void AddLogs(IEnumerable<GuildLog> logs)
    {
        _logs.AddRange(logs);
        _logs.Sort(static (one, other) => one.Ts.CompareTo(other.Ts));
        var (days, day) = (0, DateTime.MinValue);
        for (var i = _logs.Count - 1; i >= 0; i--)
        {
            if (DayOf(_logs[i]) == day)
                continue;
            day = DayOf(_logs[i]);
            if (++days <= MaxCacheLogDay)
                continue;
            _logs.RemoveRange(0, i + 1);
            return;
        }
    }

    /// <summary>The local day.</summary>
    public static DateTime DayOf(GuildLog log) => Util.GetSvrDateTime(log.Ts).Date;

    public void Clear()
    {
        baseInfo = new();
        _members.Clear();
        _applyPlayers.Clear();
        _invitePlayers.Clear();
        _logs.Clear();
        InvitedPlayers.Clear();
    }

    /// <summary>The member's record says so, too: it stands beside the name in the chat.</summary>
    void Mark(Member member) =>
        member.BaseInfo?.GuildInfo.ReadFromProto(new() { ID = ID, Name = baseInfo.Name, Sign = baseInfo.Sign, Role = member.Role });

    static void Put<T>(List<T> players, T player) where T : GuildPlayerBase
    {
        players.RemoveAll(other => other.Id == player.Id);
        if (player.Id == "")
            return;
        players.Add(player);
        PlayerInfoManager.Instance.GetPlayerInfo(player.Id); // so that the name is there when the list opens
    }
}

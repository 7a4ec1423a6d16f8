namespace Mirevo.LocalServer.Cast;

/// <summary>Everybody whom a player can look at: other accounts and the cast.</summary>
sealed class People(AccountList accounts, GuildList guilds, HeroSkins skins, Tables tables, TimeProvider clock)
{
    /// <summary>The frame around all faces of the cast. No player can have it, so nobody takes them for people.</summary>
    const uint Lantern = 13009;

    /// <summary>Null for an id that nobody has.</summary>
    public CSDTPlayerBaseInfo? Find(string id)
    {
        var player = accounts.Find(id) is { } account ? Describe(account.Save) : CastList.Find(id) is { } member ? Describe(member) : null;
        if (player != null)
            player.GuildInfo = guilds.Describe(id);
        return player;
    }

    /// <summary>With the latest matches, if the player lets the viewer see them.</summary>
    public CSDTPlayerBaseInfo? Find(string id, Account viewer)
    {
        var player = Find(id);
        if (accounts.Find(id) is { } account && MaySeeMatches(viewer, account))
            player!.PvpHistory.Add(account.Save.Extra.HistoryPvp);
        return player;
    }

    static bool MaySeeMatches(Account viewer, Account player) => viewer == player || player.Save.Permission.ShowPvpHistory switch
    {
        HISTORYPVPSHOWPERMISSION.ShowpermissionAll => true,
        HISTORYPVPSHOWPERMISSION.ShowpermissionFans =>
            player.Save.Follows.ContainsKey(viewer.Id) && viewer.Save.Follows.ContainsKey(player.Id),
        _ => false,
    };

    public CSDTStat StatsOf(string id)
    {
        var account = accounts.Find(id);
        var stats = account?.Save.Stat.Clone() ?? (CastList.Find(id) is { } member
            ? new()
            {
                MMR = member.Score, TMMR = member.Score, CompetitionCnt = member.Level * 9, MvpCnt = member.Level, UnSeasonData = new(),
                ChessPlayerSkin = AvatarOf(member), CurChessPlr = new() { Id = AvatarOf(member) },
            }
            : new());
        stats.FansCount = (uint)FansOf(id).Count();
        stats.FollowCount = (uint?)account?.Save.Follows.Count ?? stats.FansCount;
        return stats;
    }

    /// <summary>Members of the cast follow back.</summary>
    public IEnumerable<string> FansOf(string id) =>
        (accounts.Find(id) is { } own ? own.Save.Follows.Keys.Where(followed => CastList.Find(followed) != null).Union(own.Save.Fans) : [])
            .Concat(accounts.All.Where(other => other.Save.Follows.ContainsKey(id)).Select(other => other.Id));

    /// <summary>What stands beside a line of chat.</summary>
    public static CSDTPlayerSimpleInfo Brief(CSDTPlayerBaseInfo player) => new()
    {
        Id = player.Id,
        UsrName = player.UsrName,
        HeadPic = player.HeadPic,
        HeadPicFrame = player.HeadPicFrame,
        ChatBubble = player.ChatBubble,
        Level = player.Level,
        MMR = player.MMR,
        TMMR = player.TMMR,
        Country = player.Country,
        Province = player.Province,
        PlatFormType = player.PlatFormType,
        GuildInfo = player.GuildInfo,
        PassportTypeIds = { player.PassportTypeIds },
    };

    public static CSDTPlayerBaseInfo Describe(LocalSave save) => new()
    {
        Id = save.Id,
        UsrName = save.UsrName,
        HeadPic = save.Base.HeadPic,
        HeadPicFrame = save.Base.CurShowItems.GetValueOrDefault((uint)ITEMTYPE.HeadPicFrame),
        ChatBubble = save.Base.ChatBubble,
        Scene = save.Base.Scene,
        Level = save.Base.Level,
        Exp = save.Base.Exp,
        Country = save.Base.Country,
        Province = save.Base.Province,
        NativeCountry = save.Base.NativeCountry,
        LastLoginTime = save.LastLogin,
        MMR = save.Stat.MMR,
        TMMR = save.Stat.TMMR,
        CurRankSeason = save.Season?.CurRankSeason ?? 0,
        HistoryPvpShowPermission = save.Permission.ShowPvpHistory,
        PassportLevel = save.Passport?.Level ?? 0,
        Star = save.Passport?.Star ?? 0,
        Period = save.Passport?.Period ?? 0,
        PassportTypeIds = { save.Passport?.TypeIds ?? [] },
        PlatFormType = PLATFORMTYPE.Pc,
        MvpInfos = { FirstPlaces(save) },
        Punishment = { (IEnumerable<CSDTPunishment>)(save.Penalty is { } penalty ? [penalty] : []) },
    };

    /// <summary>Of the running season, by mode.</summary>
    static Dictionary<uint, uint> FirstPlaces(LocalSave save) =>
        save.Stat.SeasonInfo.GetValueOrDefault(save.Season?.CurRankSeason ?? 0)?.Modes.ToDictionary(mode => mode.Key,
            mode => mode.Value.MvpCount) ?? [];

    public CSDTPlayerBaseInfo Describe(CastMember member) => new()
    {
        Id = member.Id,
        UsrName = member.Name,
        HeadPic = Choose(ITEMTYPE.HeadPic, member.Number),
        HeadPicFrame = Lantern,
        Scene = Choose(ITEMTYPE.Scene, member.Number),
        Level = member.Level,
        Exp = tables.Levels.Datas.FirstOrDefault(row => row.Level == member.Level) is { NeedExp: > 0 } level
            ? member.PartOf(level.NeedExp) : 0,
        MMR = member.Score,
        TMMR = member.Score,
        CurRankSeason = tables.CurrentSeason(clock)?.Id ?? 0,
        Country = member.Country,
        Province = member.Province,
        NativeCountry = member.Country,
        PassportLevel = member.PassLevel,
        Star = member.PassStars,
        Period = tables.CurrentPass(clock)?.Id ?? 0,
        PlatFormType = PLATFORMTYPE.Pc,
        MvpInfos = { Enum.GetValues<PVPMODE>().Distinct().ToDictionary(mode => (uint)mode, member.FirstPlaces) },
    };

    /// <summary>Whom somebody walks about as; 0 for nobody.</summary>
    public uint AvatarOf(string id) =>
        accounts.Find(id)?.Save.Base.ChessPlayer ?? (CastList.Find(id) is { } member ? AvatarOf(member) : 0);

    /// <summary>What the heroes of somebody in a match wear.</summary>
    public IEnumerable<uint> SkinsOf(Participant who) => who.Account != null ? skins.WornBy(who.Account.Save) : skins.WornBy(who.Cast!);

    public uint AvatarOf(CastMember member) => Choose(ITEMTYPE.ChessPlayerModel, member.Number);

    uint Choose(ITEMTYPE type, uint number)
    {
        var items = tables.Items.Datas.Where(item => item.Type == type).ToList();
        return items.Count == 0 ? 0 : items[(int)(number % items.Count)].Id;
    }
}

/*
 * Serves guild levels, tags and role rights from dictionaries that the three reload methods fill.
 * The getters don't load on demand, so before the reloads they find nothing, and
 * TryGetDefaultTagIdByType falls back to its constant. The common settings are the exception, as
 * GetGuildCommonCfg reads them directly from their config.
 */
namespace Mirevo.Client.Config;

/// <summary>
/// Guild levels, logos, tags and the rights of each role. Rebuilt after every table update, which is part of every login.
/// </summary>
public partial class CfgDataMgr
{
    const int DefaultGuildTag = 1001;
    /// <summary>Ids of the rights to appoint members.</summary>
    const int AppointVice = 10, AppointOfficer = 11;

    static readonly Dictionary<int, GuildLevelData> _guildLevelDic = [];
    static readonly Dictionary<int, List<GuildTagData>> _guildTagTypeDic = [];
    static readonly Dictionary<int, GuildTagData> _guildTagDic = [];
    static readonly Dictionary<GUILDROLETYPE, List<int>> _guildRoleAuthoritys = [];
    static readonly Dictionary<GUILDROLETYPE, int> _guildSetRoleDic = [];

    public static int GuildLvMax { get; set; }

    public static void _ReloadGuildLvCfg()
    {
        _guildLevelDic.FillLast(_guildLevelConfig.Datas, row => row.GuildLevel);
        // Max throws on an empty sequence of numbers, so DefaultIfEmpty supplies a 0 for a table
        // without rows.
        GuildLvMax = Math.Max(0, _guildLevelDic.Keys.DefaultIfEmpty().Max());
    }

    public static void _ReloadTags()
    {
        // Distinct leaves out rows equal to an earlier one, so a repeated row is offered once.
        _guildTagTypeDic.FillGroups(_guildTagConfig.Datas.Distinct(), row => row.PatternType);
        foreach (var row in _guildTagConfig.Datas)
            _guildTagDic[row.Id] = row; // guilds may still use tags that can no longer be chosen
    }

    public static void _ReloadGuildCommonCfg()
    {
        // Without a settings record, the rights from the previous load stay in force.
        if (_guildCommonConfig.Data is not { } common)
            return;
        // AddAuthorities writes nothing for an empty text, so without this a role that lost all
        // its rights would keep the old ones.
        _guildRoleAuthoritys.Clear();
        AddAuthorities(GUILDROLETYPE.Vice, common.ViceAteventJurisdiction);
        AddAuthorities(GUILDROLETYPE.Officer, common.AteventJurisdiction);
        AddAuthorities(GUILDROLETYPE.Member, common.MemberJurisdiction);
        // These values are constants, so each reload writes the same two pairs and the dictionary
        // needs no clearing.
        _guildSetRoleDic[GUILDROLETYPE.Vice] = AppointVice;
        _guildSetRoleDic[GUILDROLETYPE.Officer] = AppointOfficer;
    }

    public GuildLevelData? GetGuildLvCfgByLevel(int level) => _guildLevelDic.GetValueOrDefault(level);

    /// <summary>
    /// Takes the first tag in the type's group, or 1001 if the type has no group.
    /// </summary>
    public int TryGetDefaultTagIdByType(GuildTagType guildTagType) => GetGuildTagsByType((int)guildTagType)?[0].Id ?? DefaultGuildTag;

    public GuildTagData? GetGuildTagCfgByID(int tagId) => _guildTagDic.GetValueOrDefault(tagId);

    public List<GuildTagData>? GetGuildTagsByType(int tagType) => _guildTagTypeDic.GetValueOrDefault(tagType);

    public GuildCommonInfo? GetGuildCommonCfg() => _guildCommonConfig.Data;

    /// <summary>
    /// Null for a role without an entry, which includes one whose text in the settings is empty.
    /// </summary>
    public List<int>? GetAuthorityByRoleType(GUILDROLETYPE roleType) => _guildRoleAuthoritys.GetValueOrDefault(roleType);

    /// <summary>Finds the right needed to give somebody this role.</summary>
    public bool TryGetSetRoleNeedAuthority(GUILDROLETYPE roleType, out int authority) =>
        _guildSetRoleDic.TryGetValue(roleType, out authority);

    static void AddAuthorities(GUILDROLETYPE role, string numbers)
    {
        // A text such as "10,11" becomes the list 10 and 11, which can be compared with the number
        // from TryGetSetRoleNeedAuthority.
        if (numbers != "")
            _guildRoleAuthoritys[role] = Util.ToIntList(numbers, ',');
    }
}

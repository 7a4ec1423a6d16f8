namespace Mirevo.Client.Config;

/// <summary>
/// A piece with one number of stars, as the tables describe it. Take it from <see cref="BattleChessCardResManager"/>. In some modes the
/// match deals other races, classes and prices.
/// </summary>
public class ChessCardRes
{
    /// <summary>Means that the piece has no class.</summary>
    const int NoClass = 342099;

    readonly List<uint> _professions = [];
    readonly List<uint> _races = [];
    ChessData? _chessData;

    /// <summary>A piece of no table.</summary>
    public ChessCardRes() { }

    public ChessCardRes(uint id)
    {
        SheetConfigure = BattleRows.GetCharaConfigure(id);
        SheetData = BattleRows.GetCharaData(id);
    }

    /// <summary>All zero if there is no such piece.</summary>
    public BattleCharacterData SheetData { get; }

    public BattleCharacterManagedData? SheetConfigure { get; }

    public SkillRes Skill { get; init; }

    /// <summary>The normal attack.</summary>
    public SkillRes Atk { get; init; }

    public string LocalizedName => SheetConfigure is { } texts ? Localization.GetText(texts.Entity_Name) : "";

    public string LocalizedDesc => SheetConfigure is { } texts ? Localization.GetText(texts.Entity_Desc) : "";

    /// <summary>Starts at 0.</summary>
    public uint Quality => (uint)SheetData.rare;

    /// <summary>Red, green, blue and alpha.</summary>
    public uint GetRgbaByQuality => Quality switch
    {
        1 => 0x4FCD3EFF,
        2 => 0x30B4FFFF,
        3 => 0xE66FFFFF,
        4 => 0xFF9600FF,
        _ => 0x8CA8ACFF,
    };

    /// <summary>Also the old id of the piece.</summary>
    public uint EntityResId => (uint)(SheetData.sort_index * 100 + 1000000);

    /// <summary>The same for all stars of a hero.</summary>
    public uint CardResId => (uint)SheetData.sort_index / 10 + 1000;

    /// <summary>Row of the same hero with one star.</summary>
    public uint OneStarId => (uint)(SheetData.id - Math.Max(0, SheetData.star - 1));

    /// <summary>Stars.</summary>
    public uint CardLvl => (uint)SheetData.star;

    /// <summary>Resource key of its model. Empty if there is none.</summary>
    public string ModelPath =>
        BattleChessInfoConfigManager.instance is { } figures && figures.FindIndexById(SheetData.id) is >= 0 and var index
            ? figures.modelConfigArray[index].Mesh : "";

    public uint MaxStar => CfgDataMgr.Instance.GetMaxStarById(CardResId);

    public uint BuyPrice => PriceWith(MatchRules.Game, isBought: true);

    public uint SellPrice => PriceWith(MatchRules.Game, isBought: false);

    /// <summary>Health that the piece takes from the loser of a fight.</summary>
    public uint PlayerDamage => (uint)SheetData.level / 3 + 1;

    public float AtkSpeed => Atk.isNull || Atk.SheetData.id == 0 ? 0 : Atk.SheetData.atk_cd;

    public bool RemoveHeroChessmanIds =>
        (_chessData ??= CfgDataMgr.Instance.GetChessDataById(CardResId)) is { } row
        && (CHESSSTATUS)row.RetreatEnvironment == CHESSSTATUS.RetreatEnvironment;

    /// <summary>Describes its strengths in a few words.</summary>
    public string ChessmanTag => string.IsNullOrEmpty(SheetConfigure?.ChessmanTag)
        ? ""
        : Localization.Enumerate(SheetConfigure.ChessmanTag.Split('|')
            .Select(static tag => Localization.GetText("ChessmanTag_" + int.Parse(tag))));

    /// <summary>Sprite of the skill.</summary>
    public string GetSkillIconName => BattleRows.GetSkillIcon((uint)SheetData.skill_id);

    /// <summary>True if the skill is cast repeatedly. Passive skills are always in effect.</summary>
    public bool isActiveSkills => Skill.SheetData.atk_cd != 0;

    /// <summary>The skill's cooldown as text.</summary>
    public string localizadSkillCDDes =>
        isActiveSkills
            ? Localization.GetText("UIBattle_Skill_01", Skill.SheetData.atk_cd) : Localization.GetText("Battle_Skill_PassiveSkills");

    /// <summary>Ids of its synergies.</summary>
    public List<uint> Professions
    {
        get
        {
            if (_professions.Count == 0 && SheetData.proskill_id is not (0 or NoClass))
                _professions.Add((uint)(DealtTo(SheetData.id)?.pro_1 ?? SheetData.proskill_id));
            return _professions;
        }
    }

    /// <inheritdoc cref="Professions"/>
    public List<uint> Races
    {
        get
        {
            if (_races.Count > 0)
                return _races;
            var dealt = DealtTo(SheetData.id);
            if (SheetData.raceskill1_id != 0)
                _races.Add((uint)(dealt?.race_1 ?? SheetData.raceskill1_id));
            if (SheetData.raceskill2_id != 0)
                _races.Add((uint)(dealt?.race_2 ?? SheetData.raceskill2_id));
            return _races;
        }
    }

    /// <summary>Races first.</summary>
    public IEnumerable<uint> Synergies => Races.Concat(Professions);

    /// <returns>0 if there is no such piece.</returns>
    public static uint IdOld2New(uint id) => BattleChessCardResManager.EntityIdToChessIdMap.GetValueOrDefault(id);

    public static ChessCardRes CreateFromOldId(uint id) => BattleChessCardResManager.Instance.GetResById(IdOld2New(id));

    public IdentityRes GetIdentityResById(uint id) => new(id);

    public bool CheckIdentityTypeByValue(uint id) => Races.Contains(id) || Professions.Contains(id);

    /// <summary>They are read anew, as another match may deal others.</summary>
    public void ClearRacesAnProfression()
    {
        _races.Clear();
        _professions.Clear();
    }

    static cs_Attributes_msg? DealtTo(int id)
    {
        var game = MatchRules.Game;
        return game.swigCPtr != 0 && game._m_att.TryGetValue(id, out var dealt) ? dealt : null;
    }

    uint PriceWith(game game, bool isBought)
    {
        var price = SheetData.level;
        if (game.swigCPtr != 0 && (isBought ? game._ThirdHapBuyChsConfig : game._ThirdHapConfig).TryGetValue(SheetData.id, out var more))
            price += more;
        return (uint)price;
    }
}

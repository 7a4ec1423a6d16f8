namespace Mirevo.Client.Config;

/// <summary>Finds the synergies of pieces. The battle core knows the rules.</summary>
public static partial class IdentityHelper
{
    static readonly List<IdentityData> _tempEffects = [];
    static readonly List<IdentityData> _activeIdentityEffects = [];

    /// <summary>How many tiers a synergy has.</summary>
    public static int GetIdentityMaxCount(in SkillData identityData) => identityData.buff_num;

    /// <summary>How many pieces a tier needs.</summary>
    /// <param name="index">The tier, from 0.</param>
    public static int GetIdentityEffectNeedCount(in SkillData identityData, int index) => index switch
    {
        0 => identityData.alv1_num,
        1 => identityData.alv2_num,
        2 => identityData.alv3_num,
        3 => identityData.alv4_num,
        _ => 0,
    };

    public static string GetIdentityEffectName(SkillManagedData? identityConfig) => Localization.GetText(identityConfig?.Skill_Name);

    /// <param name="index">The tier, from 0.</param>
    public static string GetIdentityEffectDes(SkillManagedData? identityConfig, int index)
    {
        var text = BattleRows.GetSkillDesLocalization(identityConfig?.Skill_Desc_IdStrArray.ElementAtOrDefault(index), false);
        return string.IsNullOrEmpty(text)
            ? "没有配置对应语言描述  IdentityEffectDes is Null Skill  name  " + GetIdentityEffectName(identityConfig)
            : text;
    }

    /// <summary>Synergies that are active for a line-up by the usual rules, also outside matches.</summary>
    public static List<IdentityData> GetActiveIdentityGroupEffectsDefault(List<ChessCardRes>? cards)
    {
        using var result = MVClientExporterModule.compute_formation_default(ConfigManagerProcessor.s_ResourceHandle, PiecesOf(cards));
        return AddActive(result, []);
    }

    /// <summary>The same by the rules of the running match. Without a match by the usual ones.</summary>
    /// <param name="destList">Null for a list that the next call uses again.</param>
    public static List<IdentityData> GetActiveIdentityGroupEffects(List<ChessCardRes>? cards, List<IdentityData>? destList)
    {
        destList ??= _tempEffects;
        destList.Clear();
        using var result = Compute(PiecesOf(cards));
        return AddActive(result, destList);
    }

    /// <summary>The synergies that the server reports for a line-up. The next call uses the list again.</summary>
    public static List<IdentityData> CreatActiveIdentitysByFetters(IEnumerable<CSDTFetters>? fetters) => FromFetters(fetters, id => id);

    /// <summary>The same from old ids.</summary>
    public static List<IdentityData> CreatActiveIdentitysByOldFetters(IEnumerable<CSDTFetters>? fetters) =>
        FromFetters(fetters, IdentityRes.IdOld2New);

    static List<IdentityData> FromFetters(IEnumerable<CSDTFetters>? fetters, Func<uint, uint> idOf)
    {
        _activeIdentityEffects.Clear();
        foreach (var fetter in fetters ?? [])
            _activeIdentityEffects.Add(new IdentityData(idOf(fetter.ResId), 0, (int)fetter.EffectNum));
        return _activeIdentityEffects;
    }

    /// <summary>Races first, then classes.</summary>
    static List<IdentityData> AddActive(FormationResult result, List<IdentityData> list)
    {
        Add(result.active_race, result.all_chesses_by_race);
        Add(result.active_pro, result.all_chesses_by_pro);
        return list;

        void Add(node_vec active, int_map counts)
        {
            foreach (var node in active)
                if (counts.TryGetValue(node.id, out var count))
                    list.Add(new IdentityData((uint)node.id, count, node.level));
        }
    }
}

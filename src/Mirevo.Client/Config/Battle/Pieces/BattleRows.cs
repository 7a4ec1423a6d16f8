using System.Collections.ObjectModel;

namespace Mirevo.Client.Config;

/// <summary>Pieces and skills in the battle tables.</summary>
public static class BattleRows
{
    /// <summary>The channel whose texts stay as they are written.</summary>
    const string WithoutReplacing = "cb";

    static readonly HashSet<(string Table, uint Id)> _missingRows = [];

    /// <summary>Ids of heroes by the ids of their models.</summary>
    public static IReadOnlyDictionary<uint, uint> EntityIdToChessIdMap =>
        BattleCharacterConfigManager.instance?.HeroesByModel ?? ReadOnlyDictionary<uint, uint>.Empty;

    public static bool CheckCharaCfgValidByID(uint id) => BattleCharacterConfigManager.instance?.FindIndexById((ulong)id) >= 0;

    /// <summary>All zero if there is no such piece, which is reported.</summary>
    public static BattleCharacterData GetCharaData(uint id)
    {
        if (BattleCharacterConfigManager.instance is { } rows && rows.FindIndexById((ulong)id) is >= 0 and var index)
            return rows.GetDataByIndex(index);
        ReportMissing("BattleCharacterData 查表数据不存在 ID=", id);
        return default;
    }

    /// <summary>Null if there is no such piece, which is reported.</summary>
    public static BattleCharacterManagedData? GetCharaConfigure(uint id)
    {
        if (BattleCharacterConfigManager.instance is { } rows && rows.FindIndexById((ulong)id) is >= 0 and var index)
            return rows.modelConfigArray[index];
        ReportMissing("BattleCharacterManagedData 查表数据不存在 ID=", id);
        return null;
    }

    /// <summary>Once for each row, because some ask in every frame.</summary>
    /// <param name="message">Ends before the id.</param>
    public static void ReportMissing(string message, uint id)
    {
        lock (_missingRows)
            if (!_missingRows.Add((message, id)))
                return;
        Log.Error(message + id);
    }

    /// <summary>All zero if there is no such skill.</summary>
    public static SkillData GetSkillData(uint id) =>
        SkillConfigManager.instance is { } rows && rows.FindIndexById((ulong)id) is >= 0 and var index
            ? rows.GetDataByIndex(index) : default;

    /// <summary>Null if there is no such skill.</summary>
    public static SkillManagedData? GetSkillConfigure(uint id) =>
        SkillConfigManager.instance is { } rows && rows.FindIndexById((ulong)id) is >= 0 and var index
            ? rows.modelConfigArray[index] : null;

    /// <summary>A description of a skill, an item or a tier of a synergy.</summary>
    /// <param name="isShort">Returns the long one if there is no short one.</param>
    /// <returns>Empty if the id isn't a number, null if there is no such description.</returns>
    public static string? GetSkillDesLocalization(string? idStr, bool isShort)
    {
        if (!ulong.TryParse(idStr, out var id))
            return "";
        if (SkillLocalizationConfigManager.instance is not { } rows || rows.FindIndexById(id) is not (>= 0 and var index))
            return null;
        var row = rows.modelConfigArray[index];
        object[] values = row.KeyInfo.Length == 0 ? [] : row.KeyInfo.Split('|');
        var shortKey = row.LanguageKey + "_Short";
        var text = isShort ? TextOf(shortKey) : "";
        if (string.IsNullOrEmpty(text) || text == shortKey)
            text = TextOf(row.LanguageKey);
        return values.Length == 0 || HostFacts.DownloadChannel == WithoutReplacing ? text : Util.ReplaceSkillDesc2(text);

        string TextOf(string key) => values.Length == 0 ? Localization.GetText(key) : Localization.GetText(key, values);
    }

    /// <summary>Sprite of a skill: its own, or that of the hero who has it.</summary>
    public static string GetSkillIcon(uint skillId)
    {
        if (BattleConfig.Instance.SpecialSkillsMap.TryGetValue(skillId, out var name))
            return name;
        var hero = GetCharaData((uint)GetSkillData(skillId).releaser);
        return $"skill_h{hero.sort_index / 10 % 1000:D3}";
    }
}

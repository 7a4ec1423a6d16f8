namespace Mirevo.Client.Economy;

/// <summary>What reaching certain levels of the pass costs.</summary>
public class BattlePassportLvUpData(PassportLevelData data)
{
    readonly HashSet<uint> _lvDatas = [.. LevelRange.Of(data.Level, data.Loop, data.Spacing)];

    public PassportLevelData BaseData => data;

    public bool IsContainLv(uint lv) => _lvDatas.Contains(lv);
}

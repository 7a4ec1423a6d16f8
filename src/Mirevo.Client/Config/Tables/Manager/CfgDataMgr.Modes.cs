namespace Mirevo.Client.Config;

/// <summary>Game modes and the weekly melee rules. Ids from 1000 are melee rules, multiplied by 1000.</summary>
public partial class CfgDataMgr
{
    const uint MeleeFactor = 1000;
    const int DefaultMaxPlayers = 8;

    public List<PVPMODE> GetAllModelData() => [.. ModeInfo.Datas.Select(row => row.Mode)];

    public ModeData? GetModeDataCfgInfo(PVPMODE type) => ModeInfo.Find((uint)type);

    public List<PVPMODE> GetModesByLevel(uint level) => [.. ModeInfo.Datas.Where(row => row.Lvl == level).Select(row => row.Mode)];

    public int GetModeSupportCampPlayerCount(uint mode) =>
        (int)((mode < MeleeFactor
            ? GetModeDataCfgInfo((PVPMODE)mode)?.CampPlayerCount : GetMeleeDataByRule(mode / MeleeFactor)?.CampPlayerCount) ?? 1);

    /// <summary>Largest team that can join a match of this mode together.</summary>
    public int GetModeSupportMaxPlayerCount(PVPMODE mode) =>
        GetModeDataCfgInfo(mode) is { } row ? (int)(row.ChangeMmr ? row.TeamPlayerNum : row.PlayerNum) : DefaultMaxPlayers;

    /// <summary>0 for an unknown mode or rule.</summary>
    public int GetModeCampPlayerCount(PVPMODE mode, uint rule) =>
        (int)((mode == PVPMODE.Melee ? GetMeleeDataByRule(rule)?.CampPlayerCount : GetModeDataCfgInfo(mode)?.CampPlayerCount) ?? 0);

    /// <param name="bFollow">True for modes in which followed players can be watched, false for those with featured matches.</param>
    public List<PVPMODE> GetSupportSpectatorModes(bool bFollow)
    {
        var modes = new List<PVPMODE>();
        foreach (var row in ModeInfo.Datas)
            if (row.Mode is not (PVPMODE.ModeMaxNum or PVPMODE.Melee) && (bFollow ? row.FollowObserveFlag : row.RecommendFlag))
                modes.Add(row.Mode);
        return modes;
    }

    public List<int> GetSupportSpectatorModesByInt(bool bFollow) =>
        [.. GetSupportSpectatorModes(bFollow).Select(mode => (int)mode).Where(mode => mode <= (int)PVPMODE.CustomBattle)];

    public string GetModeName(PVPMODE mode) => GetModeName((uint)mode);

    public string GetModeName(uint mode) => Localization.GetText($"Mode_Type_{(mode < MeleeFactor ? mode : (uint)PVPMODE.Melee)}");

    public MeleeData? GetMeleeDataByRule(uint rule) => _meleeDatas.Find(rule);

    /// <summary>The rule of a week. They rotate weekly.</summary>
    public MeleeData? GetMeleeData(int week)
    {
        var count = _meleeDatas.Datas.Count;
        if (count > 0 && count < week)
            week %= count;
        if (week == 0)
            week = count;
        for (var i = 0; i < count; i++) // asked for each second; the list would make something new to go through it
            if (_meleeDatas.Datas[i].Week == week)
                return _meleeDatas.Datas[i];
        return null;
    }

    public string GetMeleeName(uint rule) => Localization.GetText($"MeleeTaskRule_{rule}_Title");

    public string GetMeleeDes(uint rule) => Localization.GetText($"MeleeTaskRule_{rule}_Backstory");
}

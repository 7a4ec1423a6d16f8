namespace Mirevo.Client.Battle;

public static partial class BattleLogicHelper
{
    const int FirstRace = 341000, FirstShot = 500000, IdsPerRace = 100;

    static SkillData _defaultData;
    static uint[]? _killStreakCfg;

    /// <summary>The skill of a piece, in its table.</summary>
    /// <param name="configIndex">Row of the piece; -1 for none.</param>
    public static ref SkillData GetSkillDataByRoleConfigIndex(int configIndex, out bool isFind)
    {
        isFind = false;
        if (configIndex < 0 || BattleCharacterConfigManager.instance is not { } pieces || SkillConfigManager.instance is not { } skills)
            return ref _defaultData;
        var index = skills.FindIndexById(pieces.GetDataByIndex(configIndex).skill_id);
        if (index < 0)
            return ref _defaultData;
        isFind = true;
        return ref skills.GetDataByIndex(index);
    }

    /// <summary>
    /// Row of an effect; -1 for none. What flies has the colours of whoever sends it, all else is the same for everybody.
    /// </summary>
    /// <param name="chessConfigIndex">Row of the figure of a fighter.</param>
    public static int GetEffectInfoConfigIndex(int playerId, int chessConfigIndex, int sourceEffectInfoId)
    {
        if (BattleEffectInfoConfigManager.instance is not { } rows)
            return -1;
        var own = sourceEffectInfoId is >= FirstShot and < FirstShot + IdsPerRace
            ? rows.FindIndexById(sourceEffectInfoId + RaceOf(chessConfigIndex) * IdsPerRace) : -1;
        return own >= 0 ? own : rows.FindIndexById(sourceEffectInfoId);
    }

    public static ZhanshenAnimConfig? GetZhanshenEffectConfig(int starConfigIndex) =>
        BattleEffectInfoSpecialConfig.Instance.GetZhanshenAnimConfig(starConfigIndex);

    public static SkillIdAnimConfig? GetChargeSkillIdAnimConfig(int skillId) =>
        BattleEffectInfoSpecialConfig.Instance.GetChargeAnimConfigById(new(skillId));

    public static SkillObjectIdAnimConfig? GetJianshengAnimConfig(int skillObjectId) =>
        BattleEffectInfoSpecialConfig.Instance.GetJianshengSkillObjectAnimConfig(new(skillObjectId));

    public static SkillIdAnimConfig? GetYingmoAnimConfig(int skillId) =>
        BattleEffectInfoSpecialConfig.Instance.GetYingMoAnimConfigById(new(skillId));

    /// <summary>Whether everyone fights against creeps.</summary>
    public static bool IsCreepRound(int round) => CreateInfo?.Battle2ModeConfig?.Common.CreepConfig?.ContainsKey($"{round}") ?? false;

    /// <summary>Whether so many kills in a row are celebrated.</summary>
    public static bool CheckKillStreakShowEft(uint streak)
    {
        _killStreakCfg ??= Array.ConvertAll((CfgDataMgr.Instance.CommonCfgInfo?.BattleChessEvenKill ?? "").Split(','),
            text => uint.TryParse(text, out var count) ? count : 0);
        return _killStreakCfg.Contains(streak);
    }

    /// <summary>The effect when an avatar comes to a board or leaves it.</summary>
    public static string GetSwitchEffectRes(int playerIndex, bool isEnterRes) =>
        isEnterRes ? "Effect/Templates/Cutto:Cutto_jinchang_01" : "Effect/Templates/Cutto:Cutto_lichang_01";

    /// <summary>Number of a race from 1; 0 for creeps and whatever else has none.</summary>
    static int RaceOf(int chessConfigIndex)
    {
        if (chessConfigIndex < 0 || BattleChessInfoConfigManager.instance is not { } figures
            || BattleCharacterConfigManager.instance is not { } pieces)
            return 0;
        var index = pieces.FindIndexById(figures.GetDataByIndex(chessConfigIndex).id);
        return index < 0 ? 0 : Math.Max(0, pieces.GetDataByIndex(index).raceskill1_id - FirstRace);
    }
}

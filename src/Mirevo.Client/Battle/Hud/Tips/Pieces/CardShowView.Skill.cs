namespace Mirevo.Client.Battle;

public partial class CardShowView
{
    public int GetSkillID() => Fighter<CurrentSkillId>() is { } fight ? fight.skillId : ChessData.IsNotNull ? ChessData.Res!.Skill.SheetData.id : 0;

    /// <summary>Whole seconds until the skill is ready.</summary>
    public int GetSkillLeftTime() => (int)(Fighter<SkillCDData>()?.currentCD ?? 0);

    public float GetSkillMaxTime() =>
        Fighter<SkillTotalCDData>() is { } fight ? fight.totalCDData : ChessData.IsNotNull ? ChessData.Res!.Skill.SheetData.atk_cd : 0;

    /// <summary>1 right after the skill, 0 when it is ready.</summary>
    public float GetSkillCdRatio() =>
        ChessData.IsNotNull && ChessData.Res!.Skill.SheetData.atk_cd != 0 && Fighter<SkillCDData>() is { } fight
        && GetSkillMaxTime() is > 0 and var all ? fight.currentCD / all : 0;

    /// <summary>Null outside fights.</summary>
    T? Fighter<T>() where T : struct =>
        ChessData.IsNotNull && ChessData.CheckBattleCharacter(out var fighter)
        && BattleWorld.instance!.entityManager.TryGet<T>(fighter, out var value) ? value : null;
}

namespace Mirevo.Client.Battle;

public partial class CardShowView
{
    // Of heroes of special matches.
    const int FirstLongSkill = 3150111, LastLongSkill = 3150113;

    /// <summary>There is so much to say about its skill that the explanation gets more room, and stays until it is closed.</summary>
    public bool IsSkillLong => GetSkillID() is >= FirstLongSkill and <= LastLongSkill;

    /// <summary>How much attack the piece has gained from its synergy over the rounds.</summary>
    public int AtkPlus
    {
        get
        {
            var entities = BattleWorld.instance!.entityManager;
            if (entities.Has<CharacterPerformerType>(ChessData.sourceEntity))
                return entities.TryGet<JunTuanAtkPlus>(ChessData.sourceEntity, out var gathered) ? gathered.value : 0;
            return ChessData.CharacterData is { swigCPtr: not 0 } piece
                && BattleLogicHelper.LockPlayer?.playerCPPCore.juntuan_atk_plus.TryGetValue((int)piece.handle, out var more) == true
                ? more : 0;
        }
    }

    public int GetSkillID() =>
        Fighter<CurrentSkillId>() is { } fight ? fight.skillId : ChessData.IsNotNull ? ChessData.Res!.Skill.SheetData.id : 0;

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

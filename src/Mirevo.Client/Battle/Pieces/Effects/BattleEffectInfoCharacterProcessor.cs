/*
 * Maps the effect kind of a buff or skill object to one processor and passes apply, remove and
 * free events on to it. The three Post methods find that processor through Of, which goes from the
 * entity's EffectInfoConfigIndex to its config row and from the row's EffectType to a slot in the
 * processors table. An event that finds no processor is dropped without notice. Entities of the
 * same kind share one processor, and the processors live as long as the static instance, so what
 * they remember of a match has to be emptied through Clear.
 */
namespace Mirevo.Client.Battle;

/// <summary>Changes fighters while a buff or a skill object holds them: frozen, hidden, in the air, in another shape.</summary>
public class BattleEffectInfoCharacterProcessor
{
    /// <summary>
    /// Kept in a field beside its slot in the table, because Clear is not part of IProcessor and
    /// needs the concrete type.
    /// </summary>
    readonly StoneProcessor _stone = new();
    readonly TransFormationProcessor _transformation = new();

    /// <summary>
    /// The processors array is made by a property initializer, which runs before this body, so its
    /// slots can be filled here.
    /// </summary>
    public BattleEffectInfoCharacterProcessor()
    {
        processors[(int)EET.EET_Largen] = new LargenProcessor();
        processors[(int)EET.EET_BingFu] = new BingFuProcessor();
        processors[(int)EET.EET_ShuiYuanSu] = new ShuiYuansuProcessor(isHideSoure: false, isPlayAction: true);
        processors[(int)EET.EET_ShaWang] = new ShaWangProcessor();
        processors[(int)EET.EET_ChuanZhang] = new ChuanZhangProcessor();
        processors[(int)EET.EET_JuYa] = new JuYaProcessor();
        processors[(int)EET.EET_Stone] = _stone;
        processors[(int)EET.EET_JianSheng] = new JianShengProcessor();
        processors[(int)EET.EET_TianYaMoKe] = new TianYaMoKeProcessor();
        processors[(int)EET.EET_ShuangChiLongSkill] = new ShuangChiLongSkillProcessor();
        processors[(int)EET.EET_TransFormation] = _transformation;
        processors[(int)EET.EET_ZhanShen] = new ZhanShenProcessor();
        processors[(int)EET.EET_ChaoXiBlowUp] = new JuYaProcessor();
        processors[(int)EET.EET_KaErChuiFeng] = new KaErChuiFengProcessor();
        processors[(int)EET.EET_TuFu] = new GuiLingLuoLiProcessor();
        processors[(int)EET.EET_BianFu] = new BianFuProcessor();
        processors[(int)EET.EET_HuiJin] = new HuiJinProcessor();
    }

    public interface IProcessor
    {
        /// <param name="eEntity">A buff or a skill object.</param>
        void OnApply(Entity eEntity, EntityManager eManager);

        void OnRemove(Entity eEntity, EntityManager eManager);
    }

    /// <summary>For those that also care for skill objects that never came to their end.</summary>
    public interface IProcessorEnd
    {
        void OnFree(Entity eEntity, EntityManager eManager);
    }

    public static BattleEffectInfoCharacterProcessor instance { get; } = new();

    /// <summary>By <see cref="EET"/>; most kinds need none.</summary>
    public IProcessor?[] processors { get; } = new IProcessor?[(int)EET.EET_COUNT];

    public void PostApplyProcessor(Entity buffEntity, EntityManager eManager) => Of(buffEntity, eManager)?.OnApply(buffEntity, eManager);

    public void PostRemoveProcessor(Entity buffEntity, EntityManager eManager) => Of(buffEntity, eManager)?.OnRemove(buffEntity, eManager);

    /// <summary>
    /// A processor without IProcessorEnd turns into null in the cast, and the event then ends here.
    /// </summary>
    public void PostFreeProcessor(Entity buffEntity, EntityManager eManager) =>
        (Of(buffEntity, eManager) as IProcessorEnd)?.OnFree(buffEntity, eManager);

    /// <summary>Forgets the fighters of a match that is over.</summary>
    public void Clear()
    {
        _stone.Clear();
        _transformation.Clear();
        ChuanZhangChuanMoveSystem.s_instance?.Clear();
        KaErChuiFengProcessorSystem.s_instance?.Clear();
        GuiLingLuoLiSystem.s_instance?.Clear();
    }

    /// <summary>
    /// Index and row count are checked before the row is read: with 10 rows, -1 and 10 both give
    /// null. ElementAtOrDefault does the same for a kind outside the table. The lookup is repeated
    /// for each event, so the entity must keep its EffectInfoConfigIndex until its remove and free
    /// events are through.
    /// </summary>
    IProcessor? Of(Entity entity, EntityManager entities) =>
        entities.TryGet<EffectInfoConfigIndex>(entity, out var row) && row.configIndex >= 0
        && BattleEffectInfoConfigManager.instance is { } rows && row.configIndex < rows.Count
            ? processors.ElementAtOrDefault((int)rows.GetDataByIndex(row.configIndex).EffectType)
            : null;
}

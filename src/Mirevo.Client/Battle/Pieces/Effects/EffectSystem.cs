namespace Mirevo.Client.Battle;

/// <summary>Shows what skills, buffs and skill objects cause, once it is known who of them is seen.</summary>
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleAreaPerformerVisbleSystem))]
[RunBefore(typeof(BattleEndEffectInfoSystem))]
public abstract class EffectSystem : EntitySystem
{
    /// <summary>Puts effects on figures.</summary>
    protected BattleBindPerformerSystem Binding => field ??= World.GetOrCreate<BattleBindPerformerSystem>();

    /// <summary>Changes for the end of the step.</summary>
    protected BattleResControlEndOfFrame Commands => field ??= World.GetOrCreate<BattleResControlEndOfFrame>();
}

namespace Mirevo.Client.Battle;

/// <summary>Gives figures and effects to what can be seen, and takes them back.</summary>
[BattleSystem, NoAutoCreate, RunAfter(typeof(BattleInfoChangedGroup))]
public sealed class BattleResControlGroup : BattleSystemGroup<BattleResControlEndOfFrame>;

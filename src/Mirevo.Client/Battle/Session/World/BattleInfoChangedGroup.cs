namespace Mirevo.Client.Battle;

/// <summary>New pieces, the waiting events, and motion.</summary>
[BattleSystem, NoAutoCreate, RunAfter(typeof(BattleEnterGroup))]
public sealed class BattleInfoChangedGroup : BattleSystemGroup<BattleInfoChangedEndOfFrame>;

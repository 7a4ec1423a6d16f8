namespace Mirevo.Client.Battle;

/// <summary>Last: places and looks of all figures.</summary>
[BattleSystem, NoAutoCreate, RunAfter(typeof(BattleResControlGroup))]
public sealed class BattleRefreshPerformerGroup : EntitySystemGroup;

namespace Mirevo.Client.Battle;

/// <summary>Applies what the group has asked for.</summary>
[BattleSystem, NoAutoCreate, RunIn(typeof(BattleInfoChangedGroup))]
public sealed class BattleInfoChangedEndOfFrame : EndFrameEntityCommandSystemBase;

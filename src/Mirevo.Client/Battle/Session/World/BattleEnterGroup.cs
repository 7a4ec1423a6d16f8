namespace Mirevo.Client.Battle;

/// <summary>First in a frame: bytes to and from the battle core, its callbacks, and the steps of the fights.</summary>
[BattleSystem, NoAutoCreate]
public sealed class BattleEnterGroup : BattleSystemGroup<BattleEnterGroupEndOfFrame>;

namespace Mirevo.BattleCore;

/// <summary>One star-up: what became of which pieces.</summary>
public readonly record struct Upgrade(int Round, UpgradePart Target, UpgradePart[] Consumed);

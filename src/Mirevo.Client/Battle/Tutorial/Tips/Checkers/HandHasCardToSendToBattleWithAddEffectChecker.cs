namespace Mirevo.Client.Battle;

/// <summary>A piece of the bench would add a synergy.</summary>
public class HandHasCardToSendToBattleWithAddEffectChecker : NeverChecker;

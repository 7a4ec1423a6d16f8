namespace Mirevo.Client.Battle;

/// <summary>A piece of the bench could take a place without costing a synergy.</summary>
public class HandHasCardToSendToBattleWithoutRemoveIdentityChecker : NeverChecker;

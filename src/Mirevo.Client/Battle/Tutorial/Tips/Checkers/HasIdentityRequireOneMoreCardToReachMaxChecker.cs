namespace Mirevo.Client.Battle;

/// <summary>One more piece brings a synergy to its highest tier.</summary>
public class HasIdentityRequireOneMoreCardToReachMaxChecker : IChecker
{
    [Authored] int _minCountLimit = 2;

    public bool Check() => BattleLogicHelper.HostPlayer is { } host && host.GetBattleCardCount(false) > 0
        && host.IdentityEffects.Exists(synergy => synergy.Count >= _minCountLimit && synergy.MaxEffectNum - synergy.Count == 1);
}

namespace Mirevo.Client.Battle;

/// <summary>Synergies that work.</summary>
public class ActiveIdentityNumber : NumberBase
{
    protected override int RawValue => Host?.IdentityEffects.Count(static synergy => synergy.EffectNum != 0) ?? 0;
}

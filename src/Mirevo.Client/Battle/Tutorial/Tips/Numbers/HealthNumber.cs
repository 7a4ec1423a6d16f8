namespace Mirevo.Client.Battle;

/// <summary>The player's hit points.</summary>
public class HealthNumber : NumberBase
{
    protected override int RawValue => Host?.playerCPPCore.current_hp ?? 0;
}

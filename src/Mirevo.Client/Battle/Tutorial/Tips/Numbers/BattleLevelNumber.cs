namespace Mirevo.Client.Battle;

/// <summary>The player's level.</summary>
public class BattleLevelNumber : NumberBase
{
    protected override int RawValue => Host?.playerCPPCore.current_level ?? 0;
}

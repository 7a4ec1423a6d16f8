namespace Mirevo.Client.Battle;

/// <summary>The player's gold.</summary>
public class MoneyNumber : NumberBase
{
    protected override int RawValue => Host?.playerCPPCore.current_gold ?? 0;
}

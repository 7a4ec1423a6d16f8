namespace Mirevo.BattleCore;

/// <summary>What a synergy does for its player beside the fight itself.</summary>
public sealed class Gift(ConfigSection buff)
{
    /// <summary>Percent of a lost fight's damage that the player is spared.</summary>
    public int Guard { get; } = buff.Int("guard");

    /// <summary>Attack that each member gains with every fight that its player wins.</summary>
    public int Training { get; } = buff.Int("training");

    /// <summary>Every so many rounds a new member comes to the bench; 0 for never.</summary>
    public int Catch { get; } = buff.Int("catch");
}

namespace Mirevo.Client.Config;

/// <summary>A creep of a round, and the cell on which it begins.</summary>
public class RoundCreepConfigItem
{
    /// <summary>The creeps' roar, with the round.</summary>
    public const string SoundPath = "sound/role:Creep/r1{0:D3}_roar";

    /// <summary>Seconds from the start of the round to the roar.</summary>
    public const float SoundDelayTime = 0.8f;

    public uint id;
    public int x, y;
}

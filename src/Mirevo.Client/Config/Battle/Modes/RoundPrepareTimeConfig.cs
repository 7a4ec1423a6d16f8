namespace Mirevo.Client.Config;

/// <summary>How long the players may build in a round.</summary>
public class RoundPrepareTimeConfig
{
    public int Round, PrepareTimeSec;
}

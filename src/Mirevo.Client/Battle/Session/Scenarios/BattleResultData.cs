namespace Mirevo.Client.Battle;

/// <summary>How a match ended.</summary>
public class BattleResultData
{
    /// <summary>0 if nobody knows.</summary>
    public uint WinCamp;

    /// <summary>The best first.</summary>
    public readonly List<CSDTCampData> TeamResult = [];
}

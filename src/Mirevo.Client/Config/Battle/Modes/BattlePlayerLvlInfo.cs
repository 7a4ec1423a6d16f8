namespace Mirevo.Client.Config;

/// <summary>A level of the players in a match.</summary>
public class BattlePlayerLvlInfo
{
    public uint Exp;

    /// <summary>How likely each quality is in the shop.</summary>
    [FixedNumber]
        public long[] CardProbByQuality = [FixedMath.One / 5, FixedMath.One / 5, FixedMath.One / 5, FixedMath.One / 5, FixedMath.One / 5];
}

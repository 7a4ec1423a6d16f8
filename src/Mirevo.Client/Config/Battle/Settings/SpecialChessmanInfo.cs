namespace Mirevo.Client.Config;

/// <summary>A piece that comes more often.</summary>
public class SpecialChessmanInfo
{
    public uint EntityResId = 1;
    [FixedNumber] public long ProbCnt = FixedMath.One;
}

namespace Mirevo.Client.Battle;

/// <summary>A creep and its cell.</summary>
public class RoundWildChessmanConfigItem
{
    public uint EntResId;
    public int X, Y;
}

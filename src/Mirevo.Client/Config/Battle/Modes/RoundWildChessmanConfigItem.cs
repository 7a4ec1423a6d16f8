namespace Mirevo.Client.Config;

/// <summary>A creep and its cell.</summary>
public class RoundWildChessmanConfigItem
{
    public uint EntResId;
    public int X, Y;
}

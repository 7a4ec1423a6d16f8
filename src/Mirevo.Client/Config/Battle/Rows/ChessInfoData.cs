namespace Mirevo.Client.Config;

/// <summary>The figure of a piece.</summary>
public struct ChessInfoData
{
    public ulong id;
    public int ChessID;
}

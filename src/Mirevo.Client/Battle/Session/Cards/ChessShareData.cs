namespace Mirevo.Client.Battle;

/// <summary>A piece that team mates share.</summary>
public class ChessShareData
{
    public ChessCardData? Data;

    /// <summary>The piece itself.</summary>
    public ChessCardData? OrginData;

    /// <summary>Its copy on the team mate's side.</summary>
    public ChessCardData? MirrorData;
}

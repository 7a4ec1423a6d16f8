namespace Mirevo.Client.Debug;

/// <summary>A cell of a board, or a place on a bench.</summary>
public class ChessElement : Component
{
    public ChessTableControl Table { get; private set; }

    public bool IsBench { get; private set; }

    /// <summary>0 on a bench.</summary>
    public int Y { get; private set; }

    public int X { get; private set; }

    /// <summary>Who stands here, or is hopping here.</summary>
    public HeroControl? Chessman { get; set; }

    public void Install(ChessTableControl table, bool isBench, int x, int y) => (Table, IsBench, X, Y) = (table, isBench, x, y);
}

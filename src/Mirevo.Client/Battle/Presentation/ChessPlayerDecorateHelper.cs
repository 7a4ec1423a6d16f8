namespace Mirevo.Client.Battle;

/// <summary>Dresses the figures that stand for players.</summary>
public static class ChessPlayerDecorateHelper
{
    /// <summary>A pooled figure with what it wears; null when there is none.</summary>
    /// <param name="decorates">Keys of clothes, weapon and mount.</param>
    [Pending]
    public static Node? GetChessPlayerModel(string path, List<string> decorates, bool bHighQua) => SceneObjectPoolMgr.Alloc(path);
}

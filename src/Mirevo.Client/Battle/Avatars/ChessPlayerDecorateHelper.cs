namespace Mirevo.Client.Battle;

/// <summary>Dresses the figures of the players.</summary>
public static class ChessPlayerDecorateHelper
{
    /// <summary>Returns a dressed figure from the pool, or null if there is none.</summary>
    /// <param name="decorates">Resource keys of clothes, weapon and mount.</param>
    [Pending]
    public static Node? GetChessPlayerModel(string path, List<string> decorates, bool bHighQua) => SceneObjectPoolMgr.Alloc(path);
}

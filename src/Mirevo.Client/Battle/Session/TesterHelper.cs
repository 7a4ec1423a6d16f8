namespace Mirevo.Client.Battle;

/// <summary>Figures outside a match, for those who check them.</summary>
public static class TesterHelper
{
    const int Columns = 8;

    /// <summary>The board that is there. Null if there is none.</summary>
    public static Node? GetCurrentSceneTemplates() => Scenes.Get<BattleScenePerformer>()?.Node;

    /// <summary>A cell of a board around the middle of the scene.</summary>
    public static Vector3 GetPosition(int gridIndex) =>
        new(gridIndex % Columns - BattlePositionHelper.HALF_SIZE, 0, gridIndex / Columns - BattlePositionHelper.HALF_SIZE);

    /// <returns>Null if no piece wears the skin, which is reported.</returns>
    public static string? GetChessSkinManPath(uint skinId)
    {
        if ((GoodsData.GetGoodsData(skinId, ITEMTYPE.Null) as GoodsDataChessPieces)?.ModelOnPiece(isHigh: false) is { } path)
            return path;
        Log.Error("GetChessSkinManPath   " + skinId);
        return null;
    }

    /// <returns>Null if the model is missing, which is reported.</returns>
    public static Node? CreateChessSkinMan(uint skinId)
    {
        if (GetChessSkinManPath(skinId) is not { } path)
            return null;
        if (EngineResLoader.LoadAsset(path) is { } model)
            return model.Copy();
        Log.Error("找不到模型" + path);
        return null;
    }

    /// <returns>Null if there is no such piece.</returns>
    public static Node? CreateChessManByCoreId(uint id)
    {
        var figures = BattleChessInfoConfigManager.instance!;
        return figures.FindIndexById((ulong)id) is >= 0 and var index
            ? EngineResLoader.LoadAsset(figures.modelConfigArray[index].Mesh)?.Copy() : null;
    }

    public static Node? CreateChessManByOldId(uint id) => CreateChessManByCoreId(ChessCardRes.IdOld2New(id));
}

namespace Mirevo.Client.Debug;

/// <summary>Avatars as the shop of the lobby lists them.</summary>
static class AvatarModels
{
    /// <summary>Null if the table doesn't list the model.</summary>
    public static GoodsData? Find(string model) =>
        CfgDataMgr.Instance.GetFirstItemByModel(model) is { } row ? GoodsData.Create(row.Id, 0) : null;

    /// <summary>What it wears from the start.</summary>
    public static List<string> ClothesOf(GoodsData skin) =>
        BagDataMgr.Instance.GetChessPlayer(skin.ParentId)?.GetDecorateDefaultModelRes ?? [];
}

namespace Mirevo.Client.Economy;

/// <summary>A skin of a piece.</summary>
public class GoodsDataChessPieces(ItemData baseData, int count) : GoodsData(baseData, count)
{
    public override bool ShowTheBase =>
        CfgDataMgr.Instance.GetChessDataById(ChessSkinManager.Instance.GoodsId2ChessId(ID)) is not { ShowTheBase: false };

    /// <summary>Name of the hero whom it fits.</summary>
    public string Wearer =>
        ChessCardResManager.Instance.GetResByCardId(ChessSkinManager.Instance.GoodsId2ChessId(ID), 1)?.LocalizedName ?? "";

    public override string TypeStr => Wearer is { Length: > 0 } hero ? Localization.GetFact($"ItemType_{(int)Type}", hero) : base.TypeStr;

    /// <summary>Empty for skins that only recolour their piece.</summary>
    public override string ModelPath => uint.TryParse(ModelRes, out _) ? "" : ModelVersion("");

    public override string HighModelPath => ModelOnPiece(isHigh: true) ?? ModelVersion("_preview");

    public override string GetSpriteName(eSpriteSizeType st) =>
        GlobalConfig.Instance.GetRegResImage(st == eSpriteSizeType.Big ? $"cp_{ID}" : base.GetSpriteName(st));

    /// <summary>
    /// The model of the piece that wears it; null if none does. The skins of a series belong to the levels of the piece, in this order.
    /// </summary>
    /// <param name="isHigh">The one for close-ups.</param>
    public string? ModelOnPiece(bool isHigh)
    {
        var skins = ChessSkinManager.Instance;
        var level = (skins.GetSkinSeriesDataByGoodId(ID)?.SkinIds.IndexOf(ID) ?? -1) + 1;
        return level > 0 && ChessCardResManager.Instance.GetResByCardId(skins.GoodsId2ChessId(ID), (uint)level) is { } card
            ? PieceSkins.GetChessSkinPathByConfigIndex(card.SheetData.id, ID, isHigh)
            : null;
    }
}

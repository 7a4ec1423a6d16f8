namespace Mirevo.Client.Economy;

/// <summary>A skin of an avatar.</summary>
public class GoodsDataChessPlayerSkin(ItemData baseData, int count) : GoodsData(baseData, count)
{
    /// <summary>Its avatar is the one in use.</summary>
    public override bool IsUsing => BagDataMgr.Instance.IsUsingChessPlayer(ParentId);

    public override bool ShowTheBase =>
        !uint.TryParse(BaseData?.Belong, out var avatar) || CfgDataMgr.Instance.GetGoodsRelationData(avatar) is not { ShowTheBase: false };

    public override string ModelPath => ModelVersion("_q1");

    public override string HighModelPath => ModelVersion("_preview");

    public override string GetSpriteName(eSpriteSizeType st) => GlobalConfig.Instance.GetRegResImage(st switch
    {
        eSpriteSizeType.Big => $"PlayerSkin_{ID}",
        eSpriteSizeType.Medium => $"PlayerSkin_{ID}_s",
        _ => base.GetSpriteName(st),
    });
}

using Msg;

namespace Mirevo.Client.Economy;

/// <summary>An item of the bag or the mall.</summary>
public class GoodsData
{
    public uint ID { get; init; }

    public ITEMTYPE Type => (ITEMTYPE)(BaseData?.Type ?? 0);

    [Pending]
    public string Name => Localization.GetCfgText(BaseData?.Name);

    /// <summary>What it is, in a sentence or two.</summary>
    [Pending]
    public virtual string Des => Localization.GetCfgText(BaseData?.Desc);

    public int Quality => (int)(BaseData?.Quality ?? 0);

    public uint Count { get; set; }

    public string InstanceId { get; init; } = "";

    /// <summary>Second of the server's clock at which the player loses it; 0 means never.</summary>
    public virtual long ExpireTime { get; set; }

    /// <summary>Seconds; below 0 when it is lost.</summary>
    public long RemainTime => ExpireTime - Util.GetSvrUtcTime();

    /// <summary>The figure that a skin belongs to; 0 for other items.</summary>
    public uint ParentId => CfgDataMgr.Instance.GetGoodsParentId(ID);

    /// <summary>Keys of its models: for the lobby, for the board under it, and for close views.</summary>
    [Pending]
    public virtual string ModelPath => Type == ITEMTYPE.Scene ? BaseData?.Model ?? "" : "Role/Templates/" + BaseData?.Model;

    [Pending]
    public virtual string ModelPath2 => "";

    [Pending]
    public virtual string HighModelPath => ModelPath;

    /// <summary>It is shown standing on a plate.</summary>
    [Pending]
    public bool ShowTheBase => true;

    /// <summary>Its row in the table of items.</summary>
    public ItemData? BaseData { get; init; }

    /// <summary>Its picture in that size, or else the one that every item has.</summary>
    public virtual string GetSpriteName(eSpriteSizeType st)
    {
        var icon = BaseData?.Icon ?? "";
        return st != eSpriteSizeType.Null && UIAtlasManager.Instance.CheckHasSprite(icon, st) ? icon + UIAtlasManager.IconSizeSuffix[(int)st] : icon;
    }

    /// <summary>Null for an id without a row.</summary>
    [Pending]
    public static GoodsData? Create(uint id, uint count) =>
        CfgDataMgr.Instance.GetItemBaseData(id) is { } row ? new GoodsData { ID = id, Count = count, BaseData = row } : null;

    /// <summary>A shared item that stands for all of its id.</summary>
    [Pending]
    public static GoodsData? GetGoodsData(uint id, ITEMTYPE type) => Create(id, 0);
}

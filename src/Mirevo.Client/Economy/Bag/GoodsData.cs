namespace Mirevo.Client.Economy;

/// <summary>An item of the bag or the mall.</summary>
public class GoodsData
{
    public uint ID { get; init; }

    public ITEMTYPE Type => (ITEMTYPE)(BaseData?.Type ?? 0);

    [Pending]
    public string Name => Localization.GetCfgText(BaseData?.Name);

    /// <summary>Short description.</summary>
    [Pending]
    public virtual string Des => Localization.GetCfgText(BaseData?.Desc);

    public int Quality => (int)(BaseData?.Quality ?? 0);

    public uint Count { get; set; }

    public string InstanceId { get; init; } = "";

    /// <summary>When the item expires, in seconds of server time; 0 for never.</summary>
    public virtual long ExpireTime { get; set; }

    /// <summary>Remaining seconds; negative once expired.</summary>
    public long RemainTime => ExpireTime - Util.GetSvrUtcTime();

    /// <summary>The avatar a skin belongs to; 0 for other items.</summary>
    public uint ParentId => CfgDataMgr.Instance.GetGoodsParentId(ID);

    /// <summary>Keys of its models: for the lobby, for the board, and for close-ups.</summary>
    [Pending]
    public virtual string ModelPath => Type == ITEMTYPE.Scene ? BaseData?.Model ?? "" : "Role/Templates/" + BaseData?.Model;

    [Pending]
    public virtual string ModelPath2 => "";

    [Pending]
    public virtual string HighModelPath => ModelPath;

    /// <summary>Shown on a plate.</summary>
    [Pending]
    public bool ShowTheBase => true;

    /// <summary>Its row in the table of items.</summary>
    public ItemData? BaseData { get; init; }

    /// <summary>Sprite in the requested size, or the standard one if there is none.</summary>
    public virtual string GetSpriteName(eSpriteSizeType st)
    {
        var icon = BaseData?.Icon ?? "";
        return st != eSpriteSizeType.Null && UIAtlasManager.Instance.CheckHasSprite(icon, st) ? icon + UIAtlasManager.IconSizeSuffix[(int)st] : icon;
    }

    /// <summary>Null if the table has no item with this id.</summary>
    [Pending]
    public static GoodsData? Create(uint id, uint count) =>
        CfgDataMgr.Instance.GetItemBaseData(id) is { } row ? new GoodsData { ID = id, Count = count, BaseData = row } : null;

    /// <summary>A shared object for all items with this id.</summary>
    [Pending]
    public static GoodsData? GetGoodsData(uint id, ITEMTYPE type) => Create(id, 0);
}

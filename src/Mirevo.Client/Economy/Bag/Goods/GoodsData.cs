namespace Mirevo.Client.Economy;

/// <summary>
/// Something that can be owned, received, bought or shown: a row of the item table with a count. Its classes differ in where their models
/// are and what they say about themselves.
/// </summary>
public partial class GoodsData
{
    const string Models = "Role/Templates/", Videos = "CDNRes/Video/";

    /// <summary>The row it was created from. Some editions show another row in its place.</summary>
    readonly ItemData? _oriBaseData;

    readonly ItemData? _baseData;
    long _expireTime;

    protected GoodsData(ItemData? baseData, int count) : this(count)
    {
        _oriBaseData = _baseData = baseData;
        if (baseData == null)
            return;
        var other = baseData.Channels.FirstOrDefault(channel => (int)channel.Type != PlatformBridge.Instance.CurrentChannelId);
        _baseData = other == null ? baseData : CfgDataMgr.Instance.GetItemBaseData(other.Id) ?? baseData;
    }

    protected GoodsData(int count) => Count = count;

    /// <summary>Its row in the item table; null for avatars.</summary>
    public ItemData? BaseData => _baseData;

    public virtual uint ID => _baseData?.Id ?? 0;

    public ITEMTYPE Type => _baseData?.Type ?? ITEMTYPE.Null;

    public int Count { get; set; }

    /// <summary>Tells unique pieces apart; empty for everything that stacks.</summary>
    public string InstanceId { get; set; } = "";

    /// <summary>The avatar that a skin belongs to; 0 for other goods.</summary>
    public uint ParentId => CfgDataMgr.Instance.GetGoodsParentId(ID);

    /// <summary>What the code that created it wants to find again, such as the award it came from.</summary>
    public object? ExtObj { get; set; }

    /// <summary>Given on top of what was bought. Cells mark it.</summary>
    public bool IsExtraAward { get; set; }

    public virtual ITEMQUALITY Quality => _baseData?.Quality ?? ITEMQUALITY.Null;

    public virtual string Name => Localization.GetCfgText(_baseData?.Name);

    public string NameWithin => Localization.Within(Name);

    public virtual string Des => Format(_baseData?.Desc, _baseData?.ConvertAwards.FirstOrDefault()?.Count ?? 0, TypeStr);

    public virtual string TypeStr => TypeName(Type);

    /// <summary>The player wears or shows it.</summary>
    public virtual bool IsUsing => BagDataMgr.Instance.IsGoodsUsing(ID, InstanceId);

    /// <summary>The player received it and hasn't looked at it yet.</summary>
    public virtual bool IsNewGet => BagDataMgr.Instance.IsNewGetGoods(ID);

    /// <summary>Its model stands on a base.</summary>
    public virtual bool ShowTheBase => true;

    /// <summary>Server time in seconds; 0 for never.</summary>
    public virtual long ExpireTime { get => _expireTime; set => _expireTime = value; }

    public virtual bool IsValid => ExpireTime == 0 || RemainTime > 0;

    /// <summary>Key of its model or effect in a match.</summary>
    public virtual string ModelPath => Models + ModelRes;

    /// <summary>Key of a second model that belongs to it, or empty.</summary>
    public virtual string ModelPath2 => "";

    /// <summary>Key of the model for close-ups.</summary>
    public virtual string HighModelPath => Models + ModelRes;

    public virtual string VideoSoruce => _baseData?.VideoResources.Contains('.') == true ? Videos + _baseData.VideoResources : "";

    public virtual string GetTypeSpriteName => $"ck_type_{(int)Type}";

    public string ModelRes => _baseData?.Model.Replace(':', '/') ?? "";

    /// <summary>Its picture in the requested size, or the standard one if there is none.</summary>
    public virtual string GetSpriteName(eSpriteSizeType st)
    {
        var icon = _baseData?.Icon ?? "";
        return st != eSpriteSizeType.Null && UIAtlasManager.Instance.CheckHasSprite(icon, st)
            ? icon + UIAtlasManager.IconSizeSuffix[(int)st] : icon;
    }

    /// <summary>What a preview shows: of a trial card, what it lends.</summary>
    public virtual GoodsData Presented => this;

    /// <summary>Called after something was taken, even if it was taken from another piece.</summary>
    public virtual void OnUpdate(Consume con) { }

    public static string TypeName(ITEMTYPE type) => Localization.GetText($"ItemType_{(int)type}", true);

    /// <summary>A text of a table with placeholders; unchanged if they don't match.</summary>
    protected static string Format(string? key, params object?[] values) =>
        string.IsNullOrEmpty(key) ? "" : Localization.GetText(key, values);

    /// <summary>The model of a skin or dress in one of its versions.</summary>
    protected string ModelVersion(string version) => GlobalConfig.Instance.ProcessRoleTemplatesPath(Models + ModelRes + version);
}

using System.Globalization;

namespace Mirevo.Client.Economy;

/// <summary>
/// An avatar: the figure that stands for a player, with its skins and what it wears.
/// Not a row of the item table, but of the table of avatars.
/// </summary>
public partial class GoodsDataChessPlayer : GoodsData
{
    const string NoName = "Chess Player";

    readonly ChessPlayerData? _relData;
    GoodsData? _curSkinData;

    /// <summary>0 until one was chosen.</summary>
    uint _curShowSkinId;

    /// <param name="data">Null for an avatar that the table doesn't know.</param>
    public GoodsDataChessPlayer(ChessPlayerData? data) : base(0) => _relData = data;

    public GoodsDataChessPlayer(uint id) : this(CfgDataMgr.Instance.GetGoodsRelationData(id)) { }

    public static List<GoodsDataChessPlayer> Create(IList<ChessPlayerData> datas) =>
        [.. datas.Select(row => new GoodsDataChessPlayer(row))];

    public override uint ID => _relData?.Id ?? 0;

    public override string Name => _relData != null ? Localization.GetCfgText(_relData.Name) : CurrentSkinData?.Name ?? NoName;

    public override string Des => CurrentSkinData?.Des ?? "";

    public override ITEMQUALITY Quality => CurrentSkinData?.Quality ?? ITEMQUALITY.White;

    public override string ModelPath => CurrentSkinData?.ModelPath ?? "";

    public override string HighModelPath => CurrentSkinData?.HighModelPath ?? "";

    public override bool IsUsing => BagDataMgr.Instance.IsUsingChessPlayer(ID);

    public override bool ShowTheBase => _curSkinData?.ShowTheBase ?? true;

    public override long ExpireTime
    {
        get => CurrentSkinData != null && BagDataMgr.Instance.GetGoodsData(CurrentSkinId) is { } owned ? owned.ExpireTime : base.ExpireTime;
        set => base.ExpireTime = value;
    }

    /// <summary>The player has one of its skins.</summary>
    public override bool IsValid => _relData?.Skins.Any(skin => BagDataMgr.Instance.GetGoodsData(skin) is { IsValid: true }) == true;

    /// <summary>Something that it can wear is new.</summary>
    public override bool IsNewGet => GetDecorateTypes.Any(slot => GetBelongGoods(slot)?.Any(goods => goods.IsNewGet) == true);

    /// <summary>Place and size of its picture in the inventory.</summary>
    public float X => Number(_relData?.X, 0);

    public float Y => Number(_relData?.Y, 0);

    public float ScaleX => Number(_relData?.ScaleX, 1);

    public float ScaleY => Number(_relData?.ScaleY, 1);

    public uint DefaultSkinId => _relData?.Skins.FirstOrDefault() ?? 0;

    /// <summary>The shown skin. Chooses one if there is none yet.</summary>
    public uint CurrentSkinId =>
        _curShowSkinId != 0 ? _curShowSkinId : RandomOneSkinId(bSmallId: false) is not 0 and var skin ? skin : DefaultSkinId;

    public GoodsData? CurrentSkinData =>
        CurrentSkinId is var skin && _curSkinData?.ID == skin ? _curSkinData : _curSkinData = Create(skin, 0);

    public override string GetSpriteName(eSpriteSizeType st) =>
        _relData != null ? _relData.Icon + UIAtlasManager.IconSizeSuffix[(int)st] : CurrentSkinData?.GetSpriteName(st) ?? "";

    /// <summary>Shows another of the selected skins.</summary>
    /// <param name="bSmallId">The first one by id, not a random one.</param>
    /// <returns>0 if there is no other.</returns>
    public uint RandomOneSkinId(bool bSmallId)
    {
        var others = UsingOf(ITEMTYPE.ChessPlayerModel)
            .Where(skin => skin.Id != _curShowSkinId && BagDataMgr.Instance.GetGoodsData(skin) is not { IsValid: false })
            .Select(skin => skin.Id).ToArray();
        if (others.Length == 0)
            return 0;
        return _curShowSkinId = bSmallId ? others.Min() : others[Random.Shared.Next(others.Length)];
    }

    /// <summary>Takes over which skin the server says is shown.</summary>
    public void UpdateShow(CSDTChessPlayer cp)
    {
        if (cp.Id == ID)
            _curShowSkinId = cp.Skin;
    }

    /// <summary>A shown model of the other avatar can stay: it is the same one in the same clothes.</summary>
    public bool CheckChessPlayerEqual(GoodsDataChessPlayer? other) =>
        other != null && other.ID == ID && (GetDecorateModelRes ?? []).SequenceEqual(other.GetDecorateModelRes ?? []);

    static float Number(string? text, float otherwise) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : otherwise;
}

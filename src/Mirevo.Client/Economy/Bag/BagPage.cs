namespace Mirevo.Client.Economy;

/// <summary>A page of the bag: which kinds of goods it lists.</summary>
/// <param name="Tab">From <see cref="AttachTab"/>.</param>
/// <param name="Title">Text key.</param>
public sealed record BagPage(uint Tab, string Title, ITEMTYPE[] Kinds)
{
    public static readonly BagPage Props = new(AttachTab.UIHallBagProps, "Bag_28", [.. BagDataMgr.PropsItemTypes, ITEMTYPE.RenameCard]);
    public static readonly BagPage Avatars = new(AttachTab.UIHallBagChessPlayer, "Bag_1", [ITEMTYPE.ChessPlayerModel]);

    /// <summary>What avatars wear. Opens from an avatar, not from the menu.</summary>
    public static readonly BagPage Outfit = new(AttachTab.UIHallBagChessPlayerDecorate, "Bag_55",
    [
        ITEMTYPE.ChessPlayerWear, ITEMTYPE.ChessPlayerWeapon, ITEMTYPE.ChessPlayerRide, ITEMTYPE.ChessCombineEffect, ITEMTYPE.ChessEffects,
        ITEMTYPE.StreakWinTooltip,
    ]);

    /// <summary>What can be sold, of all kinds. Opens from a button, not from the menu.</summary>
    public static readonly BagPage Copies = new(AttachTab.UIHallBagSell, "Bag_5", [.. BagDataMgr.CanSellItemTypes.Skip(1)]);

    public static readonly BagPage[] Menu =
    [
        Props,
        Avatars,
        new(AttachTab.UIHallBagChessBoard, "Bag_2", [ITEMTYPE.Scene]),
        new(AttachTab.UIHallBagAvatar, "GeneralSet_1", [ITEMTYPE.HeadPic, ITEMTYPE.HeadPicFrame]),
        new(AttachTab.UIHallBagChat, "GeneralSet_9", [ITEMTYPE.Emotion, ITEMTYPE.ChatBubble, ITEMTYPE.ChatDanmaku]),
    ];

    static readonly BagPage[] _all = [.. Menu, Outfit, Copies];

    /// <summary>What avatars wear counts with them: there is no other way to it.</summary>
    public int NewCount => (this == Avatars ? [.. Kinds, .. Outfit.Kinds] : Kinds).Sum(BagDataMgr.Instance.GetNewGetGoodsCnt);

    /// <summary>Kinds to choose from; none if all are in one list.</summary>
    /// <inheritdoc cref="Goods"/>
    public IReadOnlyList<ITEMTYPE> Choices(GoodsDataChessPlayer? wearer) =>
        wearer?.GetDecorateTypes ?? (this == Props || this == Copies || Kinds.Length == 1 ? [] : (IReadOnlyList<ITEMTYPE>)Kinds);

    /// <returns>The first page if there is no such tab.</returns>
    public static BagPage Of(uint tab) => Array.Find(_all, page => page.Tab == tab) ?? Props;

    /// <summary>The page that lists goods of this kind.</summary>
    public static BagPage? Of(ITEMTYPE kind) => Array.Find(_all, page => page.Kinds.Contains(kind));

    /// <summary>What is in use, then what else the player has, the best first; then the looks that can still be got.</summary>
    /// <param name="wearer">Lists only what suits this avatar.</param>
    public List<GoodsData> Goods(GoodsDataChessPlayer? wearer)
    {
        var bag = BagDataMgr.Instance;
        if (this == Copies)
            return SpareCopies();
        if (wearer != null)
            return InOrder(Kinds.SelectMany(kind => wearer.GetCanShowInBag(kind) ?? []), wearer);
        var owned = Kinds.SelectMany(kind => bag.GetGoodsDatas(kind, false)).Where(goods => goods.BaseData is { Visible: true });
        var missing = this == Props ? [] : Kinds.SelectMany(kind => CfgDataMgr.Instance.GetItemBaseDatasByType(kind) ?? [])
            .Where(row => row.BackpackDisplay && bag.GetGoodsCount(row.Id) == 0)
            .Select(row => GoodsData.GetGoodsData(row.Id, row.Type)!).Where(goods => goods.IsNowChannel);
        return InOrder(owned.Concat(missing), null);
    }

    /// <summary>Each with the number that can go.</summary>
    static List<GoodsData> SpareCopies()
    {
        var copies = SellItemData.Copies.ToList();
        foreach (var goods in copies)
            goods.Count = SellItemData.SpareOf(goods);
        return copies;
    }

    /// <summary>Emotes stay where they are: several are in use, and one more or less must not move the others.</summary>
    static List<GoodsData> InOrder(IEnumerable<GoodsData> goods, GoodsDataChessPlayer? wearer) =>
    [
        .. goods.Where(ABHelper.IsInWhiteResByData)
            .OrderByDescending(one => one.Type != ITEMTYPE.Emotion && BagUse.IsUsed(one, wearer))
            .ThenBy(one => one.Count < 1).ThenByDescending(one => one.Quality).ThenBy(one => one.Type).ThenBy(one => one.ID),
    ];
}

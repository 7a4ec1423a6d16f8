namespace Mirevo.Client.Economy;

/// <summary>A page of the bag: which kinds of goods it lists.</summary>
/// <param name="Tab">From <see cref="AttachTab"/>.</param>
/// <param name="Title">Text key.</param>
public sealed record BagPage(uint Tab, string Title, ITEMTYPE[] Kinds)
{
    public static readonly BagPage[] All =
    [
        new(AttachTab.UIHallBagProps, "Bag_28", [.. BagDataMgr.PropsItemTypes, ITEMTYPE.RenameCard]),
        new(AttachTab.UIHallBagChessPlayer, "Bag_1", [ITEMTYPE.ChessPlayerModel]),
        new(AttachTab.UIHallBagChessBoard, "Bag_2", [ITEMTYPE.Scene]),
        new(AttachTab.UIHallBagAvatar, "GeneralSet_1", [ITEMTYPE.HeadPic, ITEMTYPE.HeadPicFrame]),
        new(AttachTab.UIHallBagChat, "GeneralSet_9", [ITEMTYPE.Emotion, ITEMTYPE.ChatBubble, ITEMTYPE.ChatDanmaku]),
    ];

    public int NewCount => Kinds.Sum(BagDataMgr.Instance.GetNewGetGoodsCnt);

    public static BagPage Of(uint tab) => Array.Find(All, page => page.Tab == tab) ?? All[0];

    /// <summary>The page that lists goods of this kind; the first one for kinds without a page.</summary>
    public static BagPage Of(ITEMTYPE kind) => Array.Find(All, page => page.Kinds.Contains(kind)) ?? All[0];

    /// <summary>The best first.</summary>
    public List<GoodsData> Goods() =>
    [
        .. Kinds.SelectMany(kind => BagDataMgr.Instance.GetGoodsDatas(kind, false)).Where(goods => goods.BaseData is { Visible: true } && ABHelper.IsInWhiteResByData(goods))
            .OrderBy(goods => Array.IndexOf(Kinds, goods.Type)).ThenByDescending(goods => goods.Quality).ThenBy(goods => goods.ID),
    ];
}

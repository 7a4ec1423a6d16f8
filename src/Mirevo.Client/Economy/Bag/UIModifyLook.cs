namespace Mirevo.Client.Economy;

/// <summary>
/// A wheel for each kind of looks. What lies in front is shown as it looks in the game; a click on it puts it on or takes it off.
/// </summary>
[ResourceConfig("UI/Templates/Hall/Bag/UIModifyLook")]
[Until(Stay.Page)]
public class UIModifyLook : UIClosableMenu<UIModifyLook>
{
    const float MenuGap = 30;

    static readonly ITEMTYPE[] _kinds =
    [
        ITEMTYPE.ChessPlayerModel, ITEMTYPE.HeadPic, ITEMTYPE.HeadPicFrame, ITEMTYPE.Emotion, ITEMTYPE.ChatBubble, ITEMTYPE.ChatDanmaku,
        ITEMTYPE.ChessEffects, ITEMTYPE.ChessCombineEffect, ITEMTYPE.StreakWinTooltip,
    ];

    public UICommonMenu UICommonMenu;
    public GoodsShow Show;
    public Node Wheel, goContent, goEmpty;

    UIRotatePanelItem? _wheel;
    ITEMTYPE _kind;

    static BagDataMgr Bag => BagDataMgr.Instance;

    /// <param name="arg">Goods that lie in front at first; by default the avatar.</param>
    public static void OpenUI(object? arg = null)
    {
        ShowPopup();
        Instance?.InitUI(arg as GoodsData);
    }

    public void InitUI(GoodsData? wanted)
    {
        var kind = wanted != null && _kinds.Contains(wanted.Type) ? wanted.Type : _kinds[0];
        UICommonMenu.CreateMenu(
            [.. _kinds.Select(one => Contex.Creat((uint)one, GoodsData.TypeName(one), () => Bag.GetNewGoodsCnt(one) > 0))], (uint)kind,
            entry => Turn((ITEMTYPE)entry.id, wanted), null, MenuGap);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
    }

    protected override void OnVisable() => Follow(Bag.BagNewGoodsChangeDlg, UICommonMenu.RefreshPointShow);

    protected override void OnUninitialize()
    {
        Bag.SetNewGoodsToGotGoods(_kind);
        base.OnUninitialize();
    }

    /// <summary>What the player has seen of the kind before is no longer new.</summary>
    void Turn(ITEMTYPE kind, GoodsData? wanted)
    {
        Bag.SetNewGoodsToGotGoods(_kind);
        _kind = kind;
        List<GoodsData> all = kind == ITEMTYPE.ChessPlayerModel
            ? [.. Bag.GetChessPlayerShowDatas(bMust: true)] : [.. Bag.GetGoodsDatas(kind, bSort: true)];
        var worn = kind == ITEMTYPE.ChessPlayerModel ? Bag.GetUsingChessPlayer() : Bag.GetDefaultShowGoodsData(kind);
        var front = all.Find(goods => wanted != null && (goods.ID == wanted.ID || goods.ID == wanted.ParentId))
            ?? all.Find(goods => goods == worn) ?? all.FirstOrDefault();
        goEmpty.SetActive(front == null);
        goContent.SetActive(front != null);
        if (front == null)
            return;
        if (_wheel == null && (_wheel = SceneObjectPoolMgr.Alloc<UIRotatePanelItem>()) is { } made)
            made.Node.ResetTransfrom(Wheel);
        _wheel?.InitUI(all, front, item => Present(item.Data), null);
        Present(front);
    }

    void Present(GoodsData? goods)
    {
        if (goods is GoodsDataChessPlayer avatar)
            Show.ShowAvatar(avatar);
        else if (goods != null)
            Show.Show(goods);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>The front of the mall: advertised offers, and a door to each department.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIHallMall")]
[Until(Stay.Page), Bar(ToolBarShowType.All, ToolBarShowType2.Friend)]
public class UIHallMall : UIMenu<UIHallMall>, IScreen<UIHallMall>
{
    /// <summary>Contains the advertised offers, one below the other.</summary>
    public Node Recommend;

    public DefTweenTrigger ui_animation;

    readonly List<UIMallGMRecommendGoods> _offers = [];

    public static bool IsOpen => true;

    /// <param name="arg">An offer, or goods, to be shown; nothing for the front.</param>
    public static void OpenUI(object? arg = null)
    {
        var bag = BagDataMgr.Instance;
        if (arg is not (null or uint) || arg is uint and not 0 && Find((uint)arg) == null)
            UIPopupTips.ShowLocalized("HallMall_26");
        else if (arg is uint and not 0 && Find((uint)arg) is { MallGoodsData.MallGoods.Recommend: 0 } goods)
            UIHallMallGeneral.OpenUI(goods.MallId);
        else if (bag.ListMallData.Count == 0)
        {
            UIPopupTips.ShowLocalized("HallMall_12");
            bag.ReqGetMallGoods(0, bForce: true, null);
        }
        else
            HallMallState.Enter(arg);
    }

    public static void ShowUI(object? arg) => IsVisable = true;

    /// <param name="first">The window appears more slowly than later.</param>
    public static void SetFadeInAnimationState(bool first)
    {
        if (!HasInstance)
            return;
        foreach (var state in (ReadOnlySpan<string>)["FadeInRotate", "FadeInMove"])
            Instance.ui_animation.ResetStateBaseParams(state, first ? 0 : 1);
    }

    /// <param name="id">That of the offer, or of what it sells.</param>
    internal static MallGoods? Find(uint id) =>
        BagDataMgr.Instance.GetMallGoodsDataById(id, mallGoodId: true) ?? BagDataMgr.Instance.GetMallGoodsDataById(id, mallGoodId: false);

    public void EnterCode() => UIPopupCodeAward.OpenUI();

    protected override void OnVisable()
    {
        FunctionSkip.SetGoodDataOutPutEvent(nameof(UIHallMall), 0);
        When(BackKey.Pressed, OnClose);
        BagDataMgr.Instance.ReqGetMallGoods(0, bForce: false, null);
        Follow(BagDataMgr.Instance.DataChangeDlg, ShowOffers);
    }

    void ShowOffers()
    {
        var shown = 0;
        foreach (var (place, offers) in BagDataMgr.Instance.Dic1RecommendGoods.OrderBy(list => list.Key))
        {
            var wanted = offers.Where(goods => goods.IsShow && MallGoods.CanRepeatedBuy(goods.MallGoodsData, goods.GoodsData)
                    && NoticeManager.Instance.GetBannerDataByTypeById(BANNERTYPE.Mall, goods.MallId) != null)
                .OrderByDescending(goods => (uint)goods.Sort).ThenByDescending(goods => goods.MallId).ToList();
            if (wanted.Count == 0)
                continue;
            if (shown == _offers.Count)
            {
                if (SceneObjectPoolMgr.Alloc<UIMallGMRecommendGoods>(Recommend) is not { } made)
                    return;
                _offers.Add(made);
            }
            _offers[shown++].InitUI(wanted, (int)place);
        }
        for (var i = shown; i < _offers.Count; i++)
            _offers[i].Node.SetActive(false);
        Recommend.SetActive(shown > 0);
    }

    void OnClose()
    {
        if (HallMallState.IsInstanceActive)
            HallMallState.GoBack();
        IsVisable = false;
    }
}

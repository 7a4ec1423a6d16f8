namespace Mirevo.Client.Economy;

/// <summary>Buys levels of the pass, and shows what they give.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIBPBuyLVPanel")]
[Until(Stay.Page)]
public class UIBPBuyLVPanel : HowManyPopup<UIBPBuyLVPanel>
{
    const int Ten = 10;

    public Text ConsumeText, TxtCurLv, TxtUpLv;

    /// <summary>Contain the awards of the bought levels, and of some after them.</summary>
    public Node Awards, MoreAwards;
    public Node Preview;

    /// <summary>Template of the awards.</summary>
    public UIBPBuyLvItem BuyBpItem;

    /// <summary>One of them in large.</summary>
    public GoodsShow AwardShow;
    public Text TxtAward;

    readonly List<UIBPBuyLvItem> _awards = [], _more = [];
    GoodsData? _chosen, _large;

    protected override int WithoutNumber => CurCount;

    static BattlePassportMgr Pass => BattlePassportMgr.Instance;

    uint Price => Pass.GetBuyLvConsume((uint)CurCount);

    uint Target => Pass.CurLv + (uint)CurCount;

    /// <param name="arg">The level to reach; by default the next one.</param>
    public static void OpenUI(object? arg = null)
    {
        if (Pass.IsMaxBPLv)
            return;
        Pass.SendPassportQuorrEvent(PassportEventViewType.UIBPBuyLVPanel, PassportEventViewType.UIBuyPassport);
        ShowPopup(BattlePassportMgr.GetResKey(nameof(UIBPBuyLVPanel)), true);
        if (!HasInstance || PassGoods.FirstOf(ITEMTYPE.BattleStar, 1) is not { } star)
            return;
        Instance._chosen = Pass.GetSelectAward();
        Instance.Ask(star, Localization.GetText("BattlePassport_UPLv"), (int)(Pass.MaxLv - Pass.CurLv),
            arg is uint level && level > Pass.CurLv ? (int)(level - Pass.CurLv) : 1);
        Instance.textDes.Content = Localization.GetText("BattlePassport_Info_2");
    }

    /// <summary>Fewer than ten are left to the other button.</summary>
    public void OnAdd10BtnClick()
    {
        if (Target + Ten <= Pass.MaxLv)
            Choose(CurCount + Ten);
    }

    public void OnSubtract10BtnClick()
    {
        if (CurCount > Ten)
            Choose(CurCount - Ten);
    }

    public void OnClickBuyBtn()
    {
        var (price, target) = (Price, Target);
        if (BattlePassportMgr.CheckBuyLvDiamondConsume(price))
            UIPopupCandyTips.OpenUI(0, (int)price, () => Pass.ReqBuyBPLv(target, BuySucceed), Localization.GetText("BattlePassport_UPLv"),
                Localization.GetText("BattlePassport_New_Tips_6", price, Localization.Within(GoodsData.TypeName(ITEMTYPE.Diamond)), target),
                CandyTipType.CandyTipDonuts);
        else if (PayManager.PayOpened)
            UIPopupFastCharge.OpenUI((int)price - BagDataMgr.Instance.DonutsShowValue, OnPayFinish);
        else
            UIPopupTips.ShowLocalized("HallCandy_DiamondBuyComment");
    }

    protected override void ShowTotal()
    {
        (ConsumeText.Content, TxtCurLv.Content, TxtUpLv.Content) = ($"{Price}", $"{Pass.CurLv}", $"{Target}");
        txtName.Content = Localization.GetText("BattlePass_BuyLevel_UIContent_3", Target);
        ShowAwards();
    }

    /// <summary>The best one stands beside them, or the one that the player has chosen.</summary>
    void ShowAwards()
    {
        var awards = Pass.GetLvAwards(Target).Select(static award => (Goods: award.GdData, award.level, award.IsMoreAward))
            .Where(static award => award.Goods != null).ToLookup(static award => award.IsMoreAward);
        var bought = PassGoods.Sorted(Util.GoodsDataMerge([.. awards[false].Select(static award => award.Goods!)]) ?? []);
        var large = bought.Concat(awards[true].Select(static award => award.Goods!)).FirstOrDefault(goods => goods.ID == _chosen?.ID)
            ?? bought.FirstOrDefault();
        _awards.ShowFor(bought, BuyBpItem, Awards, (item, goods) => item.InitUI(goods, 0, goods == large, OnClickLvItme));
        _more.ShowFor([.. awards[true]], BuyBpItem, MoreAwards,
            (item, award) => item.InitUI(award.Goods!, award.level, award.Goods == large, OnClickLvItme));
        Preview.SetActive(awards[true].Any());
        ShowLarge(large);
    }

    void OnClickLvItme(GoodsData goods)
    {
        _chosen = goods;
        ShowAwards();
    }

    void ShowLarge(GoodsData? goods)
    {
        AwardShow.Node.SetActive(goods != null);
        TxtAward.Content = goods?.Name ?? "";
        if (goods == null || (goods.ID, goods.Count) == (_large?.ID, _large?.Count))
            return;
        _large = goods;
        TxtAward.Color = GlobalConfig.Instance.GetQualityColor((int)goods.Quality);
        AwardShow.Show(goods);
    }

    protected override void OnUninitialize() =>
        Pass.SendPassportQuorrEvent(PassportEventViewType.UIHallBattlePassport, PassportEventViewType.UIBPBuyLVPanel);

    /// <summary>The player has asked for the levels already, but the new donuts may still be too few.</summary>
    static void OnPayFinish()
    {
        if (!HasInstance)
            return;
        if (BattlePassportMgr.CheckBuyLvDiamondConsume(Instance.Price))
            Pass.ReqBuyBPLv(Instance.Target, BuySucceed);
        else
            Instance.OnClickBuyBtn();
    }

    static void BuySucceed()
    {
        UIPopupTips.ShowLocalized("BattlePassport_Tips_6");
        AudioManager.PlayEffect(BattlePassportMgr.LevelSound);
        DestroyInstance();
    }
}

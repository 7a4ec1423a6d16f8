namespace Mirevo.Client.Economy;

/// <summary>Buys levels of the pass, and shows what they give.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIBPBuyLVPanel")]
[Until(Stay.Page)]
public class UIBPBuyLVPanel : HowManyPopup<UIBPBuyLVPanel>
{
    const int Ten = 10;

    public Text ConsumeText;

    /// <summary>Contain the awards of the bought levels, and of some after them.</summary>
    public Node Awards, MoreAwards;
    public Node Preview;

    readonly List<UIGoodsItem> _awards = [], _more = [];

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
        if (!HasInstance || BattlePassportMgr.FirstOf(ITEMTYPE.BattleStar, 1) is not { } star)
            return;
        Instance.Ask(star, Localization.GetText("BattlePassport_UPLv"), (int)(Pass.MaxLv - Pass.CurLv),
            arg is uint level && level > Pass.CurLv ? (int)(level - Pass.CurLv) : 1);
        Instance.textDes.Content = Localization.GetText("BattlePassport_Info_2");
    }

    public void AddTen() => Choose(CurCount == 1 ? Ten : CurCount + Ten);

    public void OnClickBuyBtn()
    {
        var (price, target) = (Price, Target);
        if (BattlePassportMgr.CheckBuyLvDiamondConsume(price))
            UIPopupCandyTips.OpenUI(0, (int)price, () => Pass.ReqBuyBPLv(target, BuySucceed), Localization.GetText("BattlePassport_UPLv"),
                Localization.GetText("BattlePassport_New_Tips_6", price, GoodsData.TypeName(ITEMTYPE.Diamond), target),
                CandyTipType.CandyTipDonuts);
        else if (PayManager.PayOpened)
            UIPopupFastCharge.OpenUI((int)price - BagDataMgr.Instance.DonutsShowValue, () => Pass.ReqBuyBPLv(target, BuySucceed));
        else
            UIPopupTips.ShowLocalized("HallCandy_DiamondBuyComment");
    }

    protected override void ShowTotal()
    {
        ConsumeText.Content = $"{Price}";
        txtName.Content = Localization.GetText("BattlePass_BuyLevel_UIContent_3", Target);
        var awards = Pass.GetLvAwards(Target).ToLookup(static award => award.IsMoreAward);
        _awards.ShowFor(Merged(awards[false]), Awards);
        _more.ShowFor(Merged(awards[true]), MoreAwards);
        Preview.SetActive(awards[true].Any());
    }

    static List<GoodsData> Merged(IEnumerable<BuyLVData> awards) =>
        BattlePassportMgr.Sorted(Util.GoodsDataMerge([.. awards.Select(static award => award.GdData).OfType<GoodsData>()]) ?? []);

    protected override void OnUninitialize() =>
        Pass.SendPassportQuorrEvent(PassportEventViewType.UIHallBattlePassport, PassportEventViewType.UIBPBuyLVPanel);

    static void BuySucceed()
    {
        AudioManager.PlayEffect(BattlePassportMgr.LevelSound);
        DestroyInstance();
    }
}

namespace Mirevo.Client.Economy;

/// <summary>A level of the pass as a column: the free award above, the paid ones below. A click on an award shows it in large.</summary>
public class UIBattlePassportAwardItem : UILink, IScrollViewFillItem
{
    const float SharedScale = .6f, AheadAlpha = .75f;

    public Text TxtLv;

    /// <summary>The badge with the level. While there is something to collect, the button stands there.</summary>
    public Node LvObj, GetBtn;

    /// <summary>Contain the awards.</summary>
    public Node FreeAwardParent, ChargeAwardParent;

    /// <summary>Marks: can be collected, and was collected.</summary>
    public Node FreeGetEffect, FreeAlreadyGetObj, ChargeGetEffect, ChargeAlreadyGetObj;

    /// <summary>The lower part, which is only there if passes are sold; its lock, which shines if only the pass is missing.</summary>
    public Node Charge, LockObj, ChargeLockEffectObj;

    /// <summary>Buys the levels up to a chosen award that is unlocked.</summary>
    public Node GoChargeGet;

    /// <summary>Around the award that is shown in large.</summary>
    public Node SelectObj;
    public CanvasGroup Body;

    readonly List<UIGoodsItem> _free = [], _paid = [];
    BPAwardItemData? _data;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not BPAwardItemData level)
            return;
        if (_data != level)
        {
            _data = level;
            TxtLv.Content = $"{level.Lv}";
            ShowAwards(_free, level.FreeGoodsDatas, FreeAwardParent, _ => Choose(0));
            ShowAwards(_paid, level.ChargeGoodsDatas, ChargeAwardParent, cell => ChoosePaid(1 + _paid.IndexOf(cell)));
        }
        ShowState(level, BattlePassportMgr.Instance);
    }

    /// <summary>Several are smaller.</summary>
    static void ShowAwards(List<UIGoodsItem> cells, GoodsData[] goods, Node place, Action<UIGoodsItem> click)
    {
        place.LocalScale = new Vector3(goods.Length > 1 ? SharedScale : 1);
        cells.ShowFor(goods, place, click);
    }

    public void ShowFree() => Choose(0);

    public void OnClickReceiveAwardBtn()
    {
        if (_data is { LvData: { } awards } level && awards.IsCanGetAward(level.Lv))
            BattlePassportMgr.Instance.ReqGetBPLvAward(level.Lv, awards.GetAllAwdState(level.Lv));
    }

    public static void OnClickUnlockArea()
    {
        if (!BattlePassportMgr.Instance.IsCharge)
            UIBuyPassport.OpenFrom(PassportEventViewType.UIHallBattlePassport);
    }

    public void OnClickChargeGet() => UIBPBuyLVPanel.OpenUI(_data?.Lv);

    /// <summary>Also points out what unlocks it.</summary>
    void ChoosePaid(int idx)
    {
        if (!BattlePassportMgr.Instance.IsCharge && UIHallBattlePassport.HasInstance)
            UIHallBattlePassport.Instance.PlayBuyBtnEffect();
        Choose(idx);
    }

    void Choose(int idx)
    {
        if (_data is { LvData: not null } level)
            BattlePassportMgr.Instance.SelectAward(level.Lv, idx);
    }

    void ShowState(BPAwardItemData level, BattlePassportMgr pass)
    {
        var (free, paid) = (level.LvData?.GetBaseAwdState(level.Lv), level.LvData?.GetChargeAwdState(level.Lv));
        GetBtn.SetActive(level.LvData?.IsCanGetAward(level.Lv) == true);
        LvObj.SetActive(!GetBtn.ActiveSelf);
        Body.Alpha = level.Lv <= pass.CurLv ? 1 : AheadAlpha;
        FreeGetEffect.SetActive(free == eBPLvAwdsState.CanGet);
        FreeAlreadyGetObj.SetActive(free == eBPLvAwdsState.Got);
        ChargeGetEffect.SetActive(paid == eBPLvAwdsState.CanGet);
        ChargeAlreadyGetObj.SetActive(paid == eBPLvAwdsState.Got);
        Charge.SetActive(pass.IsValid || pass.IsBoughtHighPassport);
        var (isLocked, isAhead) = (level.ChargeGoodsDatas.Length > 0 && !pass.GetAwardIsUnlock(level.Lv), level.Lv > pass.CurLv);
        LockObj.SetActive(isLocked);
        ChargeLockEffectObj.SetActive(isLocked && !isAhead);
        SelectObj.SetActive(pass.CurSelectLv == level.Lv);
        GoChargeGet.SetActive(isAhead && SelectObj.ActiveSelf && pass.CurSelectIdx > 0 && pass.GetAwardIsUnlock(level.Lv));
    }
}

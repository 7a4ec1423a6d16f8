namespace Mirevo.Client.Economy;

/// <summary>The levels of the pass with their awards. What can be collected is collected as soon as the player looks.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIHallBPAwardView")]
public class UIHallBPAwardView : UIAttach
{
    public ScrollViewFiller SVF;
    public UIBattlePassportAwardItem AwdItem;

    /// <summary>The next level with a great award.</summary>
    public UIBattlePassportAwardItem Enhanced;

    public Node BuyLvBtn;

    /// <summary>Grey if there is nothing to collect.</summary>
    public GrayGraphics GetAwardBtn;

    /// <summary>An offer for real money ends soon.</summary>
    public Node DisObj;
    public Text DisTimeText;

    BPAwardItemData[] _levels = [];
    ClockFace _clock;

    /// <summary>The list stays where the player has left it.</summary>
    bool _hasPlace;

    /// <summary>Something has changed since the last try, so it is worth another one.</summary>
    bool _mayCollect;

    public override uint param => AttachTab.UIHallBPAwardView;

    bool IsBusy => UIMenuManager.IsCovered(this) || HallConnector.Instance.Network.IsWaittingMsg(CSMsgID.RspGetPassportLevelAward);

    public static UIHallBPAwardView? OpenUI(Node parent) =>
        Create(BattlePassportMgr.GetResKey(nameof(UIHallBPAwardView)), true, parent) as UIHallBPAwardView;

    public override void InitUI(object? arg = null)
    {
        if (BattlePassportMgr.Instance.CurSelectLv is > 0 and var chosen)
            SkipTo(chosen);
        else if (!_hasPlace)
            SkipTo(BattlePassportMgr.Instance.GetSkipTagertLv());
        _hasPlace = true;
    }

    /// <summary>Up to the chosen award, if it lies ahead.</summary>
    public static void OnClickBuyBPLv() => UIBPBuyLVPanel.OpenUI(BattlePassportMgr.Instance.CurSelectLv);

    public static void OnClickGetAllAward()
    {
        var pass = BattlePassportMgr.Instance;
        if (pass.CheckCanGotAwards())
            pass.ReqGetBPLvAward(0, pass.IsBoughtHighPassport ? PASSPORTLEVALAWARD.LevelawardAll : PASSPORTLEVALAWARD.LevelawardFree);
        else
            UIPopupTips.ShowLocalized("BattlePassport_New_Tips_3");
    }

    public static void ShowOffers() => UIPopupPassOffers.OpenUI();

    protected override void AfterTemplateWake()
    {
        base.AfterTemplateWake();
        AwdItem.Node.SetActive(false);
        SVF.Template = AwdItem.Node;
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        var pass = BattlePassportMgr.Instance;
        Follow(MakeLevels, pass.DataChgDlg);
        Follow(RefreshView, pass.UnlockStateDlg, pass.BattlePassportChgDlg, pass.BPStarChgDlg, pass.DataChgDlg);
        When(pass.ClickLvAwardDlg, ShowSelected);
        When(pass.LvDataChgDlg, (_, _) => GoOnToNext());
        Repeat(ShowOffer, 0, 1);
    }

    protected override void HookUpdate()
    {
        if (!_mayCollect || IsBusy)
            return;
        _mayCollect = false;
        if (GlobalConfig.Instance.BattlePassport.TagAutoGetAwards && BattlePassportMgr.Instance.CheckCanGotAwards())
            BattlePassportMgr.Instance.ReqGetBPLvAward(0, PASSPORTLEVALAWARD.LevelawardAll);
    }

    void ShowOffer()
    {
        var offer = PassSales.IsOn && PassOfferActivity.Best is { IsNever: false } ending ? ending : null;
        DisObj.SetActive(offer != null);
        if (offer != null && _clock.HasMoved((long)offer.Left.TotalSeconds))
            DisTimeText.Content = offer.TimeLeft;
    }

    void MakeLevels()
    {
        _levels = [.. Enumerable.Range(1, (int)BattlePassportMgr.Instance.MaxLv).Select(static level => new BPAwardItemData((uint)level))];
        SVF.ItemsParams = _levels;
    }

    void RefreshView()
    {
        var pass = BattlePassportMgr.Instance;
        _mayCollect = true;
        BuyLvBtn.SetActive(!pass.IsMaxBPLv);
        GetAwardBtn.SetGray(!pass.CheckCanGotAwards());
        SVF.RefreshItems();
        Enhanced.SetFillParam(_levels.ElementAtOrDefault((int)pass.GetEnhancedLv() - 1), 0);
    }

    /// <summary>An award that was chosen elsewhere comes into sight.</summary>
    void ShowSelected()
    {
        if (BattlePassportMgr.Instance.CurSelectLv is > 0 and var level && (level <= SVF.StartIdx + 1 || level >= SVF.EndIdx))
            SkipTo(level);
        RefreshView();
    }

    /// <summary>Once everything is collected, the way ahead is more interesting.</summary>
    void GoOnToNext()
    {
        if (!BattlePassportMgr.Instance.CheckCanGotAwards())
            SkipTo(BattlePassportMgr.Instance.GetSkipTagertLv());
    }

    void SkipTo(uint lv)
    {
        SVF.WidthSkipToIndex((int)lv);
        SVF.RefreshItems();
    }
}

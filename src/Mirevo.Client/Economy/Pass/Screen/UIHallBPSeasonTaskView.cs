namespace Mirevo.Client.Economy;

/// <summary>Tasks for the whole time of the pass, and below them what a paid one would bring.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIHallBPSeasonTaskView")]
public class UIHallBPSeasonTaskView : PassTaskPage
{
    /// <summary>What the advertisement takes from the list.</summary>
    const float AdsHeight = 112;

    /// <summary>Place of the advertisement.</summary>
    public Node Ads;

    UIBattlePassportAds? _ads;

    public override uint param => AttachTab.UIHallBPSeasonTaskView;

    protected override List<BPTaskData> Tasks => BattlePassportMgr.Instance.GetCurSeasonTaskDatas();

    public static UIHallBPSeasonTaskView? OpenUI(Node parent) =>
        Create(BattlePassportMgr.GetResKey(nameof(UIHallBPSeasonTaskView)), true, parent) as UIHallBPSeasonTaskView;

    protected override void RefreshView()
    {
        var pass = BattlePassportMgr.Instance;
        Ads.SetActive(pass.IsValid);
        SVF.RectNode.OffsetMin = new(0, pass.IsValid ? AdsHeight : 0);
        base.RefreshView();
        if (!pass.IsValid || CfgDataMgr.Instance.GetPassportPeriodData(pass.Period) is not { ImageADS: not "" and var picture })
            return;
        _ads ??= UIBattlePassportAds.GetAdsPopup(picture, Ads);
        _ads?.Init(pass.IsBoughtHighPassport, ShowPasses);
    }

    static void ShowPasses()
    {
        if (!BattlePassportMgr.Instance.IsCharge)
            UIBuyPassport.OpenFrom(PassportEventViewType.UIHallBPSeasonTaskView);
    }
}

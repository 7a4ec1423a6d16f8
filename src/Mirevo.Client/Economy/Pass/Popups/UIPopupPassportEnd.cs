namespace Mirevo.Client.Economy;

/// <summary>Reminds the player that the pass is about to end, and of what a paid one would still give.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupPassportEnd")]
[Until(Stay.Screen)]
public class UIPopupPassportEnd : PassAwardsPopup<UIPopupPassportEnd>
{
    public Text TxtDes;

    /// <summary>Contains what the player missed.</summary>
    public Node Awards;

    readonly List<UIGoodsItem> _missed = [];

    protected override PassportEventViewType View => PassportEventViewType.UIPopupPassportEnd;

    protected override PassportEventViewType Behind => PassportEventViewType.HallMain;

    protected override object? Offer => BattlePassportMgr.Instance.PassportEndRecommond;

    /// <summary>Shown once per day.</summary>
    public static void ShowPassportEnd()
    {
        if (Make() is not { } window)
            return;
        window.TxtDes.Content = Localization.GetText("BattlePass_Endtips_WindowContent_1", BattlePassportMgr.Instance.CurLv);
        window._missed.ShowFor(BattlePassportMgr.Instance.UpdatePassportEndAwards(), window.Awards);
        BattlePassportMgr.SetPassportEndShowed();
    }
}

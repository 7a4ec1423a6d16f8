/*
 * Shows the awards that the player got beside those that a paid pass would have added. Show is the
 * way in: it asks the manager what was missed, hands over to UIPopupAward if that is nothing, and
 * otherwise fills both halves of the window and reports the view for the statistics.
 */
namespace Mirevo.Client.Economy;

/// <summary>Awards of the free pass, beside those that a paid one would have given.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIPopupBattleportNotUnlockAward")]
[Until(Stay.Screen)]
public class UIPopupBattleportNotUnlockAward : PassAwardsPopup<UIPopupBattleportNotUnlockAward>
{
    /// <summary>Contain what the player got, and what he missed.</summary>
    public Node LeftContent, Awards;

    readonly List<UIGoodsItem> _got = [], _missed = [];

    protected override PassportEventViewType View => PassportEventViewType.UIPopupBattleportNotUnlockAward;

    protected override PassportEventViewType Behind => PassportEventViewType.UIHallBattlePassport;

    public static void Show(IList<AwardConsumeHandler.AppendAward> awards)
    {
        // Without a valid pass nothing counts as missed, so the plain popup appears.
        var missed = BattlePassportMgr.Instance.IsValid ? BattlePassportMgr.Instance.UpdatePassportEndAwards() : [];
        if (missed.Count == 0)
            UIPopupAward.Show(awards);
        else if (Make() is { } window)
        {
            // Awards for which no goods could be created are dropped here.
            window._got.ShowFor(
                [.. awards.Select(static entry => BattlePassportMgr.CreatePassportGoodsData(entry.award)).OfType<GoodsData>()],
                window.LeftContent);
            window._missed.ShowFor(missed, window.Awards);
            BattlePassportMgr.Instance.SendPassportQuorrEvent(PassportEventViewType.UIPopupBattleportNotUnlockAward,
                PassportEventViewType.UIHallBattlePassport);
        }
    }
}

/*
 * Passes a chest's awards straight on to UIPopupAward.Show, and declares the screen state that
 * goes with this menu.
 */
namespace Mirevo.Client.Economy;

/// <summary>Chests open on the stage.</summary>
public class UIPopupCommonOpenBox : PendingMenu<UIPopupCommonOpenBox>
{
    [Pending]
    public static void OpenUI(IList<AwardConsumeHandler.AppendAward> awards, GoodsDataBox box) => UIPopupAward.Show(awards);
}

public class HallCommonOpenBoxState : ScreenState<HallCommonOpenBoxState, UIPopupCommonOpenBox>;

/*
 * Draws a day's gift in the state the activity reports, and passes a click on to the activity's
 * Collect. The state is read only in InitUI, so a change shows after the next call.
 */
namespace Mirevo.Client.Economy;

/// <summary>The gift of a day. A click collects it.</summary>
public class UIReturnAwardItem : Component
{
    public Text textDay, textName, TxtTips;
    public GoodsStrip Award;
    public Node Ready, isGet;

    CReturn? _activity;
    ActReturnRewardItem? _gift;

    public void InitUI(CReturn activity, ActReturnRewardItem gift)
    {
        (_activity, _gift) = (activity, gift);
        var state = activity.StateOf(gift);
        textDay.Content = Localization.GetText("HallReturnDay", gift.Day);
        Award.Show(gift.Awards, state == CReturn.GiftState.Waiting ? _ => Collect() : null);
        Award.SetGray(state == CReturn.GiftState.Collected);
        // The first award names the whole gift. If no goods can be created for it, the name is
        // empty and the colour that of quality 0.
        var best = GoodsData.Create(gift.Awards[0].Id, 0);
        (textName.Content, textName.Color) = (best?.Name ?? "", GlobalConfig.Instance.GetQualityColor((int)(best?.Quality ?? 0)));
        Ready.SetActive(state == CReturn.GiftState.Waiting);
        isGet.SetActive(state == CReturn.GiftState.Collected);
        TxtTips.Content = state switch
        {
            CReturn.GiftState.Waiting => Localization.GetText("Activity_Return_SignIn_1"),
            CReturn.GiftState.Ahead => Localization.GetText("Activity_Return_SignIn_2"),
            _ => "",
        };
    }

    /// <summary>
    /// CReturn.Collect checks the state again, so a gift that is ahead or collected isn't
    /// requested.
    /// </summary>
    public void Collect()
    {
        if (_activity != null && _gift != null)
            _activity.Collect(_gift);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>A gift for having shared the almanac so many times in a month.</summary>
public class UISignInAwardItem : Component
{
    public Text count;
    public GoodsStrip panel;
    public Node effect, isGot;

    MonthShareAward? _gift;
    CSignIn? _activity;

    public void Show(CSignIn activity, MonthShareAward gift)
    {
        (_activity, _gift) = (activity, gift);
        count.Content = gift.Count.ToCachedString();
        panel.Show(gift.Awards.Take(1), OnClickGood);
        effect.SetActive(activity.CanTake(gift));
        isGot.SetActive(activity.SignInData?.ShareAward.Contains(gift.Count) == true);
    }

    void OnClickGood(UIGoodsItem cell)
    {
        if (_activity != null && _gift != null && _activity.CanTake(_gift))
            _activity.ReqMonthAward(_gift.Count);
        else
            UIPopupTipsExt.ShowItem(cell.Node, cell.goodData, eTipsPos.Auto);
    }
}

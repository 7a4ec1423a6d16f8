/*
 * One step of the ladder of sharing gifts. Show derives its whole look from the share count and
 * the list of collected gifts, and a click on the goods either asks for the gift or explains it.
 */
namespace Mirevo.Client.Economy;

/// <summary>A gift for having shared the almanac so many times in a month.</summary>
public class UISignInAwardItem : Component
{
    public Text count;
    public GoodsStrip panel;
    public Node effect, isGot, ball, barBg;

    /// <summary>The way to the next one.</summary>
    public Image bar;

    MonthShareAward? _gift;
    CSignIn? _activity;

    /// <summary>
    /// Set by Show; the page reads it to find the step to scroll to.
    /// </summary>
    public bool IsGot { get; private set; }

    /// <param name="next">Null for the last one.</param>
    public void Show(CSignIn activity, MonthShareAward gift, MonthShareAward? next)
    {
        (_activity, _gift) = (activity, gift);
        var shared = activity.SignInData?.ShareCount ?? 0;
        IsGot = activity.SignInData?.ShareAward.Contains(gift.Count) == true;
        count.Content = gift.Count.ToCachedString();
        panel.Show(gift.Awards.Take(1), OnClickGood);
        effect.SetActive(activity.CanTake(gift));
        isGot.SetActive(IsGot);
        // Depends on the shares alone, so it stays lit after the gift is collected, when the
        // effect goes out.
        ball.SetActive(shared >= gift.Count);
        barBg.SetActive(next != null);
        // With gifts at 3 and 7 shares, 5 shares fill (5 - 3) / (7 - 3) = half.
        bar.FillAmount = next == null || shared <= gift.Count ? 0 : Math.Min(1, (float)(shared - gift.Count) / (next.Count - gift.Count));
    }

    void OnClickGood(UIGoodsItem cell)
    {
        if (_activity != null && _gift != null && _activity.CanTake(_gift))
            _activity.ReqMonthAward(_gift.Count);
        else
            UIPopupTipsExt.ShowItem(cell.Node, cell.goodData, IsGot ? eTipsPos.Auto : eTipsPos.Right);
    }
}

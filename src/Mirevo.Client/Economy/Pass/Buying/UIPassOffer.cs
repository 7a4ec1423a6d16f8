namespace Mirevo.Client.Economy;

/// <summary>After a match, shows what a paid pass would have given until now, and sells it.</summary>
public class UIPassOffer : Component
{
    const uint Offered = 2;

    /// <summary>Contains the awards.</summary>
    public Node Awards;

    readonly List<UIGoodsItem> _cells = [];

    /// <summary>Shows nothing if no pass is sold, or the player has one.</summary>
    public void Offer()
    {
        var pass = BattlePassportMgr.Instance;
        var missed = pass.IsValid && !pass.IsBoughtHighPassport ? pass.UpdatePassportEndAwards() : [];
        Node.SetActive(missed.Count > 0);
        if (missed.Count > 0)
            _cells.ShowFor(missed, Awards);
    }

    public void OnClickBuyPassport()
    {
        var pass = BattlePassportMgr.Instance;
        if (!pass.IsBoughtHighPassport && pass.GetBattlePassportDataByTypeID(Offered) is { } offered)
            pass.OnPayPassport(offered, succeedCallback: () => Node.SetActive(false));
    }
}

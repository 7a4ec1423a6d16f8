namespace Mirevo.LocalServer.Events;

/// <summary>Who comes back after a long time can buy what other seasons gave.</summary>
sealed class ReturnShop(Tables tables, EventState events, TimeProvider clock)
{
    public const uint Tab = 60;

    /// <summary>Such things say of which season they are, and the mall doesn't have them.</summary>
    const string Keepsake = "Goods_Season_";

    public IEnumerable<MallGoodsData> For(Account account)
    {
        if (!events.Of(account).Any(each => each.Event.Row.Type == ACTIVITYTYPE.ActivityReturnMall))
            return [];
        var current = $"{Keepsake}{EventCalendar.ThemeOf(tables.CurrentSeason(clock))}";
        return tables.Items.Datas.Where(item => item.AchieveExplain.StartsWith(Keepsake, StringComparison.Ordinal)
            && item.AchieveExplain != current)
            .Select(item => MallOffer.Offer(item, Tab, isWorn: true)).Where(offer => offer.Consumes[0].Count > 0);
    }
}

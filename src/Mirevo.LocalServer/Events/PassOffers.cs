namespace Mirevo.LocalServer.Events;

/// <summary>Events in which passes are sold for real money.</summary>
sealed class PassOffers(EventCalendar calendar, TimeProvider clock)
{
    /// <returns>A copy of the pass with the running offers, which aren't stored.</returns>
    public CSDTPassport AddTo(CSDTPassport pass)
    {
        var (told, now) = (pass.Clone(), Calendar.Now(clock));
        if (pass.Period != 0)
            told.BuyPassportActivity.Add(calendar.OfSeason()
                .Where(each => each.Row.Type is ACTIVITYTYPE.ActivityPassportType2 or ACTIVITYTYPE.ActivityPassportType3 && each.Runs(now))
                .Select(each => new CSDTBuyPassportActivity
                {
                    GroupId = each.Row.Id, Type = each.Row.Type, BeginTime = each.Begin, EndTime = each.End, Open = true,
                }));
        return told;
    }
}

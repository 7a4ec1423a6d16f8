namespace Mirevo.Client.Economy;

/// <summary>The days of this month, in weeks that begin on Sunday.</summary>
public class UICalendar : Component
{
    const int DaysOfWeek = 7;

    public UIDayItem dayTemplate;

    readonly List<UIDayItem> _cells = [];

    /// <summary>The player wants to see the gift of another day of this month.</summary>
    public Action<int>? OnClickDayItemAction;

    /// <param name="chosen">The day whose gift is shown.</param>
    public void Show(CSignIn activity, int chosen)
    {
        var today = CSignIn.Today;
        var signed = (activity.SignInData?.SignList ?? []).ToLookup(CSignIn.DayOf);
        _cells.ShowFor(DaysOf(today.Year, today.Month), dayTemplate, dayTemplate.Node.Parent!, (cell, day) =>
        {
            if (!day.isCurMonth)
            {
                cell.SetData(day, isToday: false, isChosen: false, null);
                return;
            }
            var past = signed[day.day].FirstOrDefault();
            cell.SetData(day with { isSignIn = past != null,
                isSpecial = activity.GetIsSpecialAward(past?.AwardDay ?? activity.AwardDayOf(day.day)) },
                day.day == today.Day, day.day == chosen, OnClickDayItemAction);
        });
    }

    /// <summary>Whole weeks, with days of the months before and after.</summary>
    internal static List<DayViewData> DaysOf(int year, int month)
    {
        var first = new DateTime(year, month, 1);
        var begin = first.AddDays(-(int)first.DayOfWeek);
        var weeks = ((int)first.DayOfWeek + DateTime.DaysInMonth(year, month) + DaysOfWeek - 1) / DaysOfWeek;
        return [.. Enumerable.Range(0, weeks * DaysOfWeek).Select(day => begin.AddDays(day))
            .Select(date => new DayViewData(date.Day, date.Month == month))];
    }
}

/// <param name="isCurMonth">Otherwise it only fills the week.</param>
/// <param name="isSpecial">It has a great gift.</param>
public readonly record struct DayViewData(int day, bool isCurMonth, bool isSignIn = false, bool isSpecial = false);

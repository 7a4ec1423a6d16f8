/*
 * Fills a calendar sheet in two steps. SetDate writes what follows from the date alone; what the
 * day is good for, the proverb and the hero come from the sign-in activity. Without that activity
 * or its data, InitUI hides Words and stops after the date.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A sheet of today's calendar, with what it is good for.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIShareAlmanac")]
public class UIShareAlmanac : UIAttach
{
    public Text DateYear, Day, Lunar, AlmanacYear, AlmanacMonth, AlmanacDay, Fit, Avoid, Tips, ChessName;
    public Node IsLuckyDay, Words, Hero;

    /// <summary>Signs of the year, the month and the day, which only some can read.</summary>
    public Node Signs;
    public Image HeroIcon;

    /// <param name="arg">A hero; by default the day's own.</param>
    public override void InitUI(object? arg = null)
    {
        SetDate(Util.GetSvrDateTime());
        if (ActivityManager.Instance.GetFromAT(ActivityType.SignIn) is not CSignIn { SignInData: { } data } signIn)
        {
            Words.SetActive(false);
            return;
        }
        var (fit, avoid) = signIn.GetAlmanac();
        (Fit.Content, Avoid.Content) = (Lines(fit), Lines(avoid));
        Tips.Content = Localization.GetCfgText(signIn.GetCalendarData(data.FortuneProverb)?.LanguageId);
        // Only a boxed uint counts as a hero. Null or a value of another type, even an int, falls
        // back to the lucky piece of the day.
        var hero = ChessCardResManager.Instance.GetResByCardId(arg as uint? ?? data.LuckyChess, 1);
        // Hidden without a hero, or the template's own name and picture would be seen.
        Hero.SetActive(hero != null);
        if (hero == null)
            return;
        ChessName.Content = hero.LocalizedName;
        HeroIcon.SetSpriteDynamic($"IconHero_{hero.CardResId}");
    }

    /// <summary>
    /// Each row gets a line of its own; an empty list gives an empty text.
    /// </summary>
    static string Lines(List<FitAvoidItem> rows) => string.Join('\n', rows.Select(static row => Localization.GetCfgText(row.LanguageId)));

    void SetDate(DateTime today)
    {
        (Day.Content, DateYear.Content) = ($"{today.Day}", Localization.GetText("Almanac_Month", today));
        var signs = new ChinaCalendar(today);
        var isChinese = Localization.IsCurrentLanguageTypeIsChines;
        // Chinese readers get month and day of the lunar calendar, others the full name of the
        // weekday in their own language.
        Lunar.Content = isChinese ? "农历" + signs.GetChinaMonth + signs.GetChinaDay : today.ToString("dddd", Utility.CurrentCulture);
        // The three texts below are filled in any language; hiding their parent is what keeps them
        // from other readers.
        Signs.SetActive(isChinese);
        (AlmanacYear.Content, AlmanacMonth.Content, AlmanacDay.Content) =
            (signs.GetChinaYear, signs.GetAlmanacMonth, signs.GetAlmanacDay);
        IsLuckyDay.SetActive(signs.GetIsLuckyDay);
    }
}

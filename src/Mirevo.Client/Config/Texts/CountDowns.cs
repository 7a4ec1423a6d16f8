/*
 * Turns seconds into countdown texts, with all four units in GetCountDownDayStr and the two
 * largest useful ones in GetCountDownDayStrMall, whose texts can choose the number format through
 * Part.
 */
namespace Mirevo.Client.Config;

public static class CountDowns
{
    extension(Utility)
    {
        public static string GetCountDownDayStr(double seconds)
        {
            var span = TimeSpan.FromSeconds(seconds);
            try
            {
                return string.Format(Localization.GetText("HallStore_15", true), Utility.GetStandardTimeString(span.Days),
                    Utility.GetStandardTimeString(span.Hours), Utility.GetStandardTimeString(span.Minutes),
                    Utility.GetStandardTimeString(span.Seconds));
            }
            catch (FormatException)
            {
                // Placeholders in the text that don't fit the four values give an empty countdown,
                // not an exception.
                return "";
            }
        }

        // Duration drops the sign, so the order of the two times doesn't matter; the cast cuts off
        // fractions of a second.
        public static string GetCountDownDayStr(DateTime cur, DateTime end) =>
            GetCountDownDayStr((long)(end - cur).Duration().TotalSeconds);

        /// <summary>Days and hours, hours and minutes, or "less than a minute".</summary>
        public static string GetCountDownDayStrMall(double seconds)
        {
            var span = TimeSpan.FromSeconds(seconds);
            // 90000 seconds show 1 day and 1 hour; 3700 seconds have no full day and show 1 hour
            // and 1 minute.
            if (span.Days > 0)
                return string.Format(Localization.GetText("HallStore_22", true), new Part(span.Days), new Part(span.Hours));
            return seconds >= 61
                ? string.Format(Localization.GetText("HallStore_24", true), new Part(span.Hours), new Part(span.Minutes))
                : Localization.GetText("HallStore_23", true);
        }
    }

    /// <summary>Has two digits, unless the text names another format.</summary>
    readonly record struct Part(int Number) : IFormattable
    {
        /// <summary>
        /// string.Format hands over what follows the colon in a placeholder: for 5, {0} gives "05"
        /// and {0:0} gives "5".
        /// </summary>
        public string ToString(string? format, IFormatProvider? culture) =>
            string.IsNullOrEmpty(format) ? Utility.GetStandardTimeString(Number) : Number.ToString(format, culture);
    }
}

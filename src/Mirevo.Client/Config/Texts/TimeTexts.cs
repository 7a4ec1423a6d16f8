/*
 * Turns spans and counts of seconds into texts for the player, with unit names and sentence
 * patterns taken from Localization. The methods differ in how many units they show and in what
 * they do with zeros. GetTimeSpanLocal and GetTimeSpanLocal2 take the units down to minutes from
 * UnitsAboveSeconds and add the seconds by rules of their own. The others split a TimeSpan
 * themselves and show one unit, a clock or up to maxPart units. Nothing is kept between calls, but
 * GetTimePastDesc also depends on the server's clock.
 */
using System.Text;

namespace Mirevo.Client.Config;

public static class TimeTexts
{
    /// <summary>
    /// The receiver has no name, so the block can hold only static members; callers write
    /// Util.GetTimeRemain(...).
    /// </summary>
    extension(Util)
    {
        /// <param name="getMax">Shows only the largest unit.</param>
        public static string GetTimeSpanLocal(TimeSpan ts, bool getMax = false)
        {
            var text = new StringBuilder();
            foreach (var (isShown, number, unit) in UnitsAboveSeconds(ts))
            {
                // The flag decides, not the number: 1 day and 5 minutes gives 1, 0 and 5, so the
                // hours in between stay visible as 0.
                if (!isShown)
                    continue;
                text.Append(number).Append(Localization.GetText(unit, true));
                // Units come largest first, so the first one shown is the largest.
                if (getMax)
                    return text.ToString();
            }
            // Seconds of 0 are left out after larger units: 120 s gives only 2 minutes. Zero and
            // negative spans show no larger unit, so they get 0 seconds here instead of an empty
            // text.
            if (ts.Seconds >= 1 || ts <= TimeSpan.Zero)
                text.Append(Math.Max(0, ts.Seconds)).Append(Localization.GetText("Common_Second", true));
            return text.ToString();
        }

        /// <summary>Shows seconds only if less than a minute is left.</summary>
        public static string GetTimeSpanLocal2(TimeSpan ts)
        {
            var text = new StringBuilder();
            foreach (var (isShown, number, unit) in UnitsAboveSeconds(ts))
                if (isShown)
                    text.Append(number).Append(Localization.GetText(unit, true));
            // Below 60 s no larger unit was shown, so the text is never empty: 125 s gives 2
            // minutes, 45 s gives 45 seconds, and a negative span gives 0 seconds.
            if (ts.TotalSeconds < 60)
                text.Append(Math.Max(0, ts.Seconds)).Append(Localization.GetText("Common_Second", true));
            return text.ToString();
        }

        /// <summary>Shows only the largest unit.</summary>
        public static string GetTimeRemain(long offsetTime)
        {
            var span = TimeSpan.FromSeconds(offsetTime);
            // Days, Hours and Minutes are cut, not rounded: 7199 s is 1 hour.
            if (span.Days >= 1)
                return Localization.GetNoRTLText("Common_EXDay", span.Days);
            if (span.Hours >= 1)
                return Localization.GetNoRTLText("Common_EXHour", span.Hours);
            return span.Minutes >= 1
                ? Localization.GetNoRTLText("Common_EXMinute", span.Minutes)
                : Localization.GetNoRTLText("Common_EXSecond", span.TotalSeconds);
        }

        /// <summary>Whole days, or else whole hours, in words; empty for less.</summary>
        public static string GetLengthInWords(long seconds) => TimeSpan.FromSeconds(seconds) switch
        {
            { Days: 1 } => Localization.GetText("Common_Length_Day", 1),
            { Days: > 1 and var days } => Localization.GetText("Common_Length_Days", days),
            { Hours: 1 } => Localization.GetText("Common_Length_Hour", 1),
            { Hours: > 1 and var hours } => Localization.GetText("Common_Length_Hours", hours),
            _ => "",
        };

        public static string GetTimeRemain2(long offsetTime) => GetTimeRemain2(TimeSpan.FromSeconds(offsetTime));

        /// <summary>Whole days, or else "hh:mm:ss".</summary>
        public static string GetTimeRemain2(TimeSpan ts)
        {
            if (ts.Days > 0)
                return ts.Days + Localization.GetText("Common_Day", true);
            // Negative spans get past the check for days and would put minus signs into the parts
            // of the clock.
            if (ts < TimeSpan.Zero)
                ts = TimeSpan.Zero;
            return $"{ts.Hours:D2}:{ts.Minutes:D2}:{ts.Seconds:D2}";
        }

        /// <param name="maxPart">Maximum number of units, starting at the largest that isn't 0.</param>
        /// <param name="bSimple">In Japanese, shows only digits.</param>
        /// <param name="bClearTail">Skips units that are 0 after the first one.</param>
        public static string TimeToString(uint sec, int maxPart, bool bSimple = false, bool bClearTail = false)
        {
            var span = TimeSpan.FromSeconds(sec);
            // Whole days go into the hours here: 90000 s with maxPart 2 gives "25:00". With
            // maxPart 1 the normal way below is used.
            if (bSimple && maxPart >= 2 && Localization.CurrentLanguage == "Japanese")
                return $"{(int)span.TotalHours}:{span.Minutes:D2}" + (maxPart > 2 ? $":{span.Seconds:D2}" : "");

            (string Key, int Value)[] units =
            [
                ("Common_EXDay", span.Days), ("Common_EXHour", span.Hours), ("Common_EXMinute", span.Minutes),
                ("Common_EXSecond", span.Seconds),
            ];
            var first = Array.FindIndex(units, unit => unit.Value > 0);
            // With sec 0 no unit is above 0, so the seconds are chosen and shown as 0.
            if (first < 0)
                first = units.Length - 1;
            // The pattern is given four values whatever maxPart is; places that aren't used hold
            // "".
            var parts = new object[units.Length];
            for (var i = 0; i < parts.Length; i++)
            {
                // maxPart counts places, including units that are 0. 90005 s is 1 day, 1 hour, 0
                // minutes and 5 seconds: maxPart 3 gives 1, 1 and 0, and bClearTail blanks the 0
                // without moving the seconds up. The test against units.Length must come first, as
                // it guards the index.
                var isShown = first + i < units.Length && i < Math.Max(1, maxPart) && (i == 0 || !bClearTail || units[first + i].Value > 0);
                parts[i] = isShown ? Localization.GetText(units[first + i].Key, (uint)units[first + i].Value) : "";
            }
            return Localization.GetText("Common_DHMS", parts).TrimEnd();
        }

        /// <summary>Formats how long ago a timestamp was, in the largest unit.</summary>
        public static string GetTimePastDesc(long utc)
        {
            // Stays 1 second for timestamps below 1, for those in the future and for less than a
            // minute ago.
            var (number, unit) = (1.0, "Common_Second");
            if (utc >= 1 && Util.GetSvrUtcTime() >= utc)
            {
                var past = TimeSpan.FromSeconds(Util.GetSvrUtcTime() - utc);
                (number, unit) = past switch
                {
                    { TotalDays: > 365 } => (past.TotalDays / 365, "Common_Year"),
                    { TotalDays: > 30 } => (past.TotalDays / 30, "Common_Month"),
                    { TotalDays: >= 1 } => (past.TotalDays, "Common_Day"),
                    { TotalHours: >= 1 } => (past.TotalHours, "Common_Hour"),
                    { TotalMinutes: >= 1 } => (past.TotalMinutes, "Common_Minute"),
                    _ => (number, unit),
                };
            }
            // Math.Round takes halves to the even number: 90 minutes are 1.5 hours and give 2, and
            // 150 minutes are 2.5 hours and also give 2.
            return Localization.GetText("Workshop_Mapinfo_UIContent_10", Math.Round(number) + Localization.GetText(unit, true));
        }
    }

    /// <summary>Units with value 0 are shown if there is a larger one before them.</summary>
    static (bool IsShown, int Number, string Unit)[] UnitsAboveSeconds(TimeSpan ts) =>
    [
        (ts.TotalDays >= 1, ts.Days, "Common_Day"),
        (ts.TotalHours >= 1, ts.Hours, "Common_Hour"),
        (ts.TotalMinutes >= 1, ts.Minutes, "Common_Minute"),
    ];
}

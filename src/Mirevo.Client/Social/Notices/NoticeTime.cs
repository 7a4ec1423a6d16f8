namespace Mirevo.Client.Social;

static class NoticeTime
{
    const int DaysAgo = 4;

    extension(CSDTNotice notice)
    {
        /// <summary>How long ago it was published, later the day; empty if that isn't known.</summary>
        public string Age
        {
            get
            {
                var age = TimeSpan.FromSeconds(Math.Max(0, Util.GetSvrUtcTime() - notice.Ts));
                if (notice.Ts <= 0)
                    return "";
                if (age.Days < DaysAgo)
                    return Localization.GetText("ACTNotice_timeShow", Util.GetTimeRemain((long)age.TotalSeconds));
                var day = Util.GetSvrDateTime(notice.Ts);
                return Localization.GetText("NewNotice_MD", day.Month, day.Day);
            }
        }

        /// <summary>What it is about, in a word.</summary>
        public string Kind => notice.LabelType == LABELTYPE.Null ? "" : Localization.GetText($"NewNotice_{(int)notice.LabelType}");
    }
}

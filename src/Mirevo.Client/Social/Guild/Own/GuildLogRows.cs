namespace Mirevo.Client.Social;

/// <summary>The guild's log as a list shows it: each day, and below it what happened then.</summary>
sealed class GuildLogRows
{
    readonly List<object> _rows = [];

    /// <summary>Written once, so that the same log can be shown again without anything new.</summary>
    readonly Dictionary<DateTime, string> _days = [];

    public List<object> Of(IReadOnlyList<GuildLog> logs)
    {
        _rows.Clear();
        var today = DateTime.MinValue;
        for (var i = 0; i < logs.Count; i++)
        {
            if (i == 0 || CGuild.DayOf(logs[i]) != today)
            {
                today = CGuild.DayOf(logs[i]);
                if (!_days.TryGetValue(today, out var day))
                    _days[today] = day = Util.GetTimeDateFormat(logs[i].Ts, "MM/dd");
                _rows.Add(day);
            }
            _rows.Add(logs[i]);
        }
        return _rows;
    }
}

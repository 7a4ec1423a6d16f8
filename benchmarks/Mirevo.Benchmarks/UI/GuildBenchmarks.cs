/*
 * Builds the window of guild members in an invisible window, fills in 50 members and tells the
 * list to refresh. One frame is run before the measurement, so that the first filling isn't part
 * of it. Each timed call then sorts by the next column and runs a frame.
 */
using Mirevo.Client.App;
using Mirevo.Client.Framework;
using Mirevo.Client.Social;
using Mirevo.Desktop;
using Mirevo.Engine;
using Msg;

namespace Mirevo.Benchmarks.UI;

/// <summary>A full guild whose list is sorted by one column after the other. Needs a display.</summary>
sealed class GuildBenchmarks : IBenchmarkGroup
{
    const int Members = 50, Clicks = 100;

    int _column;

    public string Name => "guild";

    public void Run(Report report)
    {
        using var studio = new Studio(Options.Read([]));
        using var window = new Window("benchmark", 1334, 750, visible: false);
        WindowShow.Build(nameof(UIHallGuildMembers));
        for (var id = 1; id <= Members; id++)
        {
            // 37 and 50 have no common divisor, so all 50 names differ and don't follow the
            // levels: 37, 24, 11 for the first three. The scores are mixed in the same way with 7.
            PlayerInfoManager.Instance.FillPlayerBaseInfo(new() { Id = $"{id}", UsrName = $"Member {id * 37 % 50}", Level = (uint)id });
            GuildManager.Instance.Guild.AddMember(new(new GuildMember { Player = $"{id}", ActiveScore = id * 7 % 50 }));
        }
        CEventManager.FireEvent(null, new CEvent.GuildListRefresh(GuildAttachTitleType.GuildMember));
        FrameCost.Run();
        report.Limit($"{Members} members are sorted by another column, and drawn", 1000 * Measure.Seconds(Sort, Clicks), "ms", 16);
    }

    void Sort()
    {
        // Runs through the sort types from 0 and starts again before Role, which is left out.
        UIHallGuildMembers.Instance.UIGuildMemberView.SortBy(_column++ % (int)GuildListSortType.Role);
        FrameCost.Run();
    }
}

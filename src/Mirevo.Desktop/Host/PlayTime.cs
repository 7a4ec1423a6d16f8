using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>Counts how many minutes each account plays per day.</summary>
sealed class PlayTime
{
    readonly Accounts accounts;
    readonly TimeProvider clock;
    (LocalAccount Account, long Start)? period;

    public PlayTime(DesktopHost host, Accounts accounts, TimeProvider clock)
    {
        (this.accounts, this.clock) = (accounts, clock);
        host.On(HostCalls.playBegin, Begin);
        host.On(HostCalls.playEnd, End);
        host.On(HostCalls.getPlayInfo,
            () => host.Post("OnPlayInfo",
                new JsonObject { ["adult"] = "0",
                    ["playDur"] = $"{(accounts.Current is { } account ? Today(account) : 0)}" }.ToJsonString()));
        host.On(HostCalls.ReportOblin, (string serialNumber) => { });
    }

    /// <summary>Also called when the program exits.</summary>
    public void End()
    {
        Count();
        period = null;
    }

    /// <returns>Whole minutes.</returns>
    public int Today(LocalAccount account)
    {
        Count();
        return account.Day == DayNow() ? (int)account.Minutes : 0;
    }

    void Begin()
    {
        Count();
        period = accounts.Current is { } account ? (account, clock.GetTimestamp()) : null;
    }

    /// <summary>Adds the time since the last call, or since midnight, when a new day starts at 0.</summary>
    void Count()
    {
        if (period is not var (account, start))
            return;
        if (account.Day != DayNow())
            (account.Day, account.Minutes) = (DayNow(), 0);
        account.Minutes += Math.Min(clock.GetElapsedTime(start).TotalMinutes, clock.GetLocalNow().TimeOfDay.TotalMinutes);
        period = (account, clock.GetTimestamp());
        accounts.Save();
    }

    string DayNow() => $"{clock.GetLocalNow():yyyy-MM-dd}";
}

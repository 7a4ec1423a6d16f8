using System.Text.Json.Nodes;

namespace Mirevo.Desktop;

/// <summary>Counts how many minutes each account plays per day.</summary>
sealed class PlayTime
{
    readonly Accounts _accounts;
    readonly TimeProvider _clock;
    (LocalAccount Account, long Start)? _period;

    public PlayTime(DesktopHost host, Accounts accounts, TimeProvider clock)
    {
        (_accounts, _clock) = (accounts, clock);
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
        _period = null;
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
        _period = _accounts.Current is { } account ? (account, _clock.GetTimestamp()) : null;
    }

    /// <summary>Adds the time since the last call, or since midnight, when a new day starts at 0.</summary>
    void Count()
    {
        if (_period is not var (account, start))
            return;
        if (account.Day != DayNow())
            (account.Day, account.Minutes) = (DayNow(), 0);
        account.Minutes += Math.Min(_clock.GetElapsedTime(start).TotalMinutes, _clock.GetLocalNow().TimeOfDay.TotalMinutes);
        _period = (account, _clock.GetTimestamp());
        _accounts.Save();
    }

    string DayNow() => $"{_clock.GetLocalNow():yyyy-MM-dd}";
}

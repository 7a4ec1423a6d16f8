using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Features;

/// <summary>Finds a match: the other players are of the computer, so it takes as long as it feels right.</summary>
sealed class MatchFeature(BattleData data, BattleList battles, ServerThread thread, ServerOptions options, string address) : Feature
{
    static readonly TimeSpan searchTime = TimeSpan.FromSeconds(2);
    const uint ExpectedSeconds = 5;

    readonly Dictionary<Account, ITimer> searches = [];

    public override void Register(Router router)
    {
        router.On<CSReqPvp, CSRspPvp>(CSMsgID.ReqPvp, Search);
        router.On<Nothing, Nothing>(CSMsgID.ReqPvpMatchCancel, (account, _, _) =>
        {
            StopSearch(account);
            return RESULT.Success;
        });
        router.On<CSReqGetPvpServerGroup, CSRspGetPvpServerGroup>(CSMsgID.ReqGetPvpServerGroup, (_, _, _) => RESULT.Success);
        router.On<CSReqReportPvpInfo, CSRspReportPvpInfo>(CSMsgID.ReqReportPvpInfo, (_, _, _) => RESULT.Success);
    }

    /// <summary>Leads a player who was cut off back into the match.</summary>
    public override void AfterLogin(Account account)
    {
        StopSearch(account);
        if (account.Room is { } room)
            account.Notify(CSMsgID.NtfPvpReconnect, new CSNtfPvpReconnect { PvpId = room.Id, PvpTCPSvrAddr = address });
    }

    RESULT Search(Account account, CSReqPvp request, CSRspPvp response)
    {
        if (account.Room != null || searches.ContainsKey(account))
            return RESULT.TeamPvping;
        if (data.Find(request.Mode) is not { } rules)
            return RESULT.PvpModeIllegal;

        var expected = new CSNtfPvpMatch { Mode = request.Mode, ExceptSecs = ExpectedSeconds, Captain = account.Id };
        account.Lobby!.AfterResponse += () => account.Notify(CSMsgID.NtfPvpMatch, expected);
        var found = options.Clock.CreateTimer(_ => thread.Post(() => Begin(account, request.Mode, rules)), null, searchTime, Timeout.InfiniteTimeSpan);
        searches.Add(account, found);
        return RESULT.Success;
    }

    void StopSearch(Account account)
    {
        if (searches.Remove(account, out var search))
            search.Dispose();
    }

    void Begin(Account account, PVPMODE mode, ModeRules rules)
    {
        if (!searches.ContainsKey(account)) // cancelled in the last moment
            return;
        StopSearch(account);
        var room = battles.Open(account, mode, rules);
        account.Notify(CSMsgID.NtfPvp, new CSNtfPvp { PvpId = room.Id, PvpTCPSvrAddr = address });
    }
}

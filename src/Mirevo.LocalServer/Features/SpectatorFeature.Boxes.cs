namespace Mirevo.LocalServer.Features;

/// <summary>Boxes for those who watch for long enough in a day.</summary>
sealed partial class SpectatorFeature
{
    /// <summary>Null at the start: whoever logs in asks for the running ones.</summary>
    IReadOnlyCollection<ulong>? _announced;

    public override void FillLogin(Account account, CSRspLogin login) => time.Save(account);

    public override void FillDay(Account account, CSRspLogin today) => today.ObserveTasks.Add(BoxesOf(account.Save));

    public override void DayEnds(Account account, bool isNewWeek) => mails.SendLeft(account, "Mail_Watch", tables.WatchBoxes.Datas
        .Where(box => IsEarned(account.Save, box) && !account.Save.WatchBoxes.Contains(box.Id)).SelectMany(static box => box.Awards));

    public override void DayChanged(Account account, bool isNewWeek)
    {
        account.Save.WatchedSeconds = 0;
        account.Save.WatchBoxes.Clear();
    }

    /// <summary>Also announces the cups of the cast.</summary>
    public override void Tick()
    {
        time.Tick();
        var current = cups.Announcements.ToList();
        var news = current.Where(match => _announced?.Contains(match.ID) == false).ToList();
        var over = (_announced ?? []).Except(current.Select(match => match.ID)).ToList();
        _announced = [.. current.Select(match => match.ID)];
        foreach (var account in accounts.All)
        {
            if (news.Count > 0)
                account.Notify(CSMsgID.NtfAddThirdpvpinfo, new CSNtfAddThirdPvpInfo { Info = { news } });
            foreach (var match in over)
                account.Notify(CSMsgID.NtfDelThirdpvpinfo, new CSNtfDelThirdPvpInfo { ID = match });
        }
    }

    IEnumerable<CSDTTaskItem> BoxesOf(LocalSave save) => tables.WatchBoxes.Datas.Select(box => new CSDTTaskItem
    {
        Id = box.Id,
        Progress = save.WatchedSeconds,
        GetAward = save.WatchBoxes.Contains(box.Id),
    });

    static bool IsEarned(LocalSave save, ObserveTaskData box) => save.WatchedSeconds >= box.Cond.Para[0];

    RESULT OpenBox(Account account, CSReqGetObserveAward request, CSRspGetObserveAward response)
    {
        if (tables.WatchBoxes.Datas.FirstOrDefault(row => row.Id == request.Id) is not { } box || !IsEarned(account.Save, box))
            return RESULT.DissatisfyCondition;
        if (account.Save.WatchBoxes.Contains(box.Id))
            return RESULT.AwardsBeGotten;
        account.Save.WatchBoxes.Add(box.Id);
        account.Save.Give(box.Awards);
        response.Awards.Add(box.Awards);
        return RESULT.Success;
    }
}

namespace Mirevo.Client.Economy;

/// <summary>Passes on what the server tells.</summary>
public partial class ActivityManager
{
    /// <summary>An award was collected. Activities that are made again must know.</summary>
    internal void KeepCollected(uint group, uint task)
    {
        if (DetailOf(group, task) is { } detail)
            detail.GetAward = true;
        else
            _login?.Activity?.Groups.GetValueOrDefault(group)?.Record?.Reward[task] = 1;
    }

    /// <summary>The same for an exchange.</summary>
    internal void KeepExchanged(uint group, uint id)
    {
        if (_login?.Activity?.Groups.GetValueOrDefault(group)?.Record?.Process is { } counts)
            counts[id] = counts.GetValueOrDefault(id) + 1;
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassDay)]
    void NtfSharePassDay(CSNtfPassDayBody day)
    {
        if (day.Activity is not { } state)
            return;
        if (_login != null)
            _login.Activity = state;
        TellAll(activity =>
        {
            activity.ShowActivityLoginPic();
            activity.OnPassDay(day);
            activity.OnProto(state);
        });
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassWeek)]
    void NtfPassWeekChg(CSNtfPassWeekBody news) => TellAll(static activity => activity.OnWeekProto());

    [CsTcpMsgCallback(CSMsgID.NtfActivityProgress)]
    void NtfActivityProgress(CSNtfActivityProgress news)
    {
        if (DetailOf(news.GroupId, news.Id) is { } detail)
            detail.Progress = news.Progress;
        TellAll(activity => activity.UpdateActivityProgress(news));
    }

    [CsTcpMsgCallback(CSMsgID.NtfActivitytaskUnlock)]
    void NtfActivityTaskUnlock(CSNtfActivityTaskUnlock news)
    {
        if (DetailOf(news.GroupId, news.Id) is { } detail)
            detail.Unlock = news.Unlock;
        TellAll(activity => activity.UpdateActivityTaskUnlock(news));
    }

    [CsTcpMsgCallback(CSMsgID.NtfRemoveActivity)]
    void NtfRemoveActivity(CSTcpMsg msg)
    {
        foreach (var id in msg.Ntf?.RemoveActivity?.GroupId ?? [])
        {
            _actRemoteGroups.Remove(id);
            if (All().Find(activity => activity.Ref?.Id == id) is { } ended)
                Remove(ended);
        }
        DataChgDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfActivityConfig)]
    void NtfActivityData(CSNtfActivityConfig config)
    {
        NtfActivityGroupsChanged(config.Groups, config.All);
        ReloadTableData.Invoke();
        DataChgDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfPassportOpen)]
    void NtfPassportOpen(CSNtfPassportOpen news) => TellAll(activity => activity.UpdatePassportActivity(news));

    [CsTcpMsgCallback(CSMsgID.NtfFortunebagTime)]
    void NtfFortuneBag(CSNtfFortuneBagTime time) => (UIHallLuckyBag.BeginTime, UIHallLuckyBag.EndTime) = (time.BeginTime, time.EndTime);

    [CsTcpMsgCallback(CSMsgID.NtfBuffAct)]
    void NtfBuffActivite(CSNtfBuffAct news) => TellTimes(news);

    internal void TellTimes(CSNtfBuffAct news)
    {
        _times = news;
        TellAll(activity => activity.UpdateBuffActivity(news));
    }

    [CsTcpMsgCallback(CSMsgID.NtfActivityGroup)]
    void NtfActivityGroup(CSNtfActivityGroup news) => TellAll(activity => activity.UpdateActivityGroup(news));

    void TellAll(Action<CActivity> tell)
    {
        foreach (var activity in All())
            tell(activity);
        DataChgDlg.Invoke();
    }

    CSDTActivityDetail? DetailOf(uint group, uint task) =>
        _login?.Activity?.Groups.GetValueOrDefault(group)?.Activities.GetValueOrDefault(task);
}

namespace Mirevo.Client.Economy;

/// <summary>Makes activities.</summary>
public partial class ActivityManager
{
    readonly PbResListHolder<ActivityGroupInfo, ActivityGroupData> _activityGroupDatas = new("Config/resbin/activitygroupinfo.bin");
    readonly PbResListHolder<ActivityInfo, ActivityData> _activityDatas = new("Config/resbin/activityinfo.bin");

    /// <summary>Rows that the server has sent. The next login needs them, too.</summary>
    readonly OrderedDictionary<uint, ActivityGroup> _actRemoteGroups = [];

    /// <summary>Tells an activity that begins later how far the player is.</summary>
    CSRspLogin? _login;

    /// <summary>The same for the times that don't stand in the rows.</summary>
    CSNtfBuffAct? _times;

    /// <summary>The server's rows hold, not the packaged ones.</summary>
    public bool GmUpdatedActivityDatas { get; set; }

    public void RspLogin(CSRspBody rsp)
    {
        if (rsp.Login is not { } login)
            return;
        _login = login;
        Clear(containsClearResident: true);
        if (UsesSentRows(login.Activity))
            Load(_actRemoteGroups.Values);
        else
            LoadPackaged();
        DataChgDlg.Invoke();
        if (CheckActByTypeByShow2(ActivityType.Punishment))
            PunishmentChangeDlg.Invoke(); // after a lost connection the player may be in the lobby already
    }

    /// <summary>The player has chosen a country, which can have other activities.</summary>
    public void RspLogin(CSRspUserCountrySet rsp)
    {
        if (rsp.Activity is not { } state)
            return;
        if (_login != null)
            _login.Activity = state;
        if (UsesSentRows(state))
            Load(_actRemoteGroups.Values);
        else
        {
            Clear(containsClearResident: false);
            LoadPackaged();
        }
        foreach (var activity in All().Where(activity => !IsResident(activity)))
        {
            activity.OnCountrySet(rsp);
            activity.OnProto(state);
        }
        DataChgDlg.Invoke();
    }

    bool UsesSentRows(CSDTActivity? state) => GmUpdatedActivityDatas || state is { UseExcelConf: false };

    /// <param name="all">The server sends everything there is, not only what is new.</param>
    internal void NtfActivityGroupsChanged(IReadOnlyList<ActivityGroup> groups, bool all)
    {
        if (groups.Count == 0)
            return;
        GmUpdatedActivityDatas = true;
        if (all)
        {
            _actRemoteGroups.Clear();
            Clear(containsClearResident: false);
        }
        foreach (var group in groups)
            if (group.Group is { } row)
                _actRemoteGroups[row.Id] = group;
        Load(groups);
    }

    void LoadPackaged()
    {
        var rows = _activityDatas.Datas.ToLookup(row => row.GroupId);
        foreach (var group in _activityGroupDatas.Datas)
            Begin((int)group.Type, activity => activity.Init(group, [.. rows[group.Id]]));
        LoadResidents();
    }

    void Load(IEnumerable<ActivityGroup> groups)
    {
        var zone = CfgDataMgr.GetCfgCountryZone();
        foreach (var group in groups.ToArray())
        {
            if (group.Group is not { } row)
                continue;
            var old = All().Find(activity => activity.ATType == (int)row.Type && activity.GroupId == row.Id);
            if (!ContainsZone(row.Zone, zone) || old != null && !old.ReloadTableData(row, group.Activities))
            {
                if (old != null)
                    Remove(old);
            }
            else if (old == null)
                Begin((int)row.Type, activity => activity.Init(row, group.Activities));
            else
                old.OnProto(_login?.Activity);
        }
        LoadResidents();
    }

    void LoadResidents()
    {
        foreach (var type in _listResidentAct)
            if (_dicATType.ListOf(type).Count == 0)
                Begin(type, static activity => activity.Init());
    }

    void Begin(int type, Func<CActivity, bool> init)
    {
        if ((uint)type >= (uint)_allType.Length || TypeFactory.CreateInstance(_allType[type]) is not CActivity activity || !init(activity))
            return;
        if (_login != null)
            activity.Login(_login);
        if (_times != null)
            activity.UpdateBuffActivity(_times);
        Add(activity);
        activity.UpdateFunSkinData(remove: false);
    }

    /// <param name="zones">Numbers with commas between them; 0 for all.</param>
    static bool ContainsZone(string zones, string zone) => zones == "0" || zone != "" && zones.Split(',').Contains(zone);
}

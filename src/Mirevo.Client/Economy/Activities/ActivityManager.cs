namespace Mirevo.Client.Economy;

/// <summary>
/// All activities of the player. They come from the packaged tables, or from the rows that the server sends, and are made anew at each
/// login. What the server tells reaches all of them.
/// </summary>
public partial class ActivityManager : Singleton<ActivityManager>, IPlayerData
{
    /// <summary>Everybody has these, whatever the tables say.</summary>
    static readonly int[] _listResidentAct =
    [
        ActivityType.SharingCode, ActivityType.Punishment, ActivityType.Match, ActivityType.SetName, ActivityType.SignIn,
        ActivityType.LoginBindHXPlayer,
    ];

    static readonly Type?[] _allType = FindClasses();

    readonly UniqueArray<CActivity> _allActItem = new(_allType.Length);

    /// <summary>Places in the array, by type and in the order in which they were added.</summary>
    readonly Dictionary<int, List<int>> _dicATType = [];

    /// <summary>Those whose picture waits to be shown.</summary>
    public readonly List<CActivity> LoginPicOpenATs = [];

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        When(SelfPlayerInfo.CountryTablesChosen, RspLogin);
    }

    public override void Uninitialize()
    {
        Clear(containsClearResident: true);
        GmUpdatedActivityDatas = false;
    }

    [Order(3)]
    void IPlayerData.Login(CSRspLogin reply) => RspLogin(new CSRspBody { Login = reply });

    [Order(1)]
    void IPlayerData.Logout()
    {
        UIHallLuckyBag.IsNeedPromoteLuckyBag = false;
        Logout();
    }

    public void Logout()
    {
        GmUpdatedActivityDatas = false;
        (_login, _times) = (null, null);
        Clear(containsClearResident: false); // they know how far the player was, and when he returned
        LoginPicOpenATs.Clear();
    }

    public void Add(CActivity activity)
    {
        HallConnector.Instance.Network.RegisterMsgCallback(activity);
        _dicATType.ListOf(activity.ATType).Add(_allActItem.Add(activity));
    }

    /// <summary>Also ends it.</summary>
    public void Remove(CActivity activity)
    {
        var places = _dicATType.ListOf(activity.ATType);
        var place = places.FindIndex(index => _allActItem[index] == activity);
        if (place < 0)
            return;
        HallConnector.Instance.Network.UnregisterMsgCallback(activity);
        activity.UpdateFunSkinData(remove: true);
        LoginPicOpenATs.Remove(activity);
        var index = places[place];
        places.RemoveAt(place);
        _allActItem.Remove(index);
    }

    public void Clear(bool containsClearResident)
    {
        foreach (var activity in All())
            if (containsClearResident || !IsResident(activity))
                Remove(activity);
    }

    static bool IsResident(CActivity activity) => activity.Ref == null;

    /// <summary>In a copy, because some of what is called on them ends others.</summary>
    List<CActivity> All()
    {
        var all = new List<CActivity>(_allActItem.Length);
        for (var i = 0; i < _allActItem.Length; i++)
            if (_allActItem[i] is { } activity)
                all.Add(activity);
        return all;
    }

    static Type?[] FindClasses()
    {
        var classes = TypeSearch.Derived(typeof(CActivity), ClientCode.Floors).Where(type => !type.IsAbstract)
            .ToDictionary(type => type.Name);
        var numbers = typeof(ActivityType).GetFields()
            .ToDictionary(field => (int)field.GetRawConstantValue()!, field => classes[$"C{field.Name}"]);
        var found = new Type?[numbers.Keys.Max() + 1];
        foreach (var (number, type) in numbers)
            found[number] = type;
        return found;
    }
}

namespace Mirevo.Client.Lobby;

/// <summary>All name plates above the lobby's figures, and markers for empty places in the team.</summary>
[ResourceConfig("UI/Templates/Hall/UIHead/UIHead"), AutoCreateSingleton]
[Until(Stay.Lobby, order: 3)]
public class UIHead : UIMenu<UIHead>
{
    /// <summary>Height of a plate above the figure's feet.</summary>
    const float minOffent = 2.5f, maxcOffent = 3.25f;
    const float PodiumOffset = 1.2f, MostPodiumOffset = 2;

    HeadPool<UIHeadTrain> _pool;
    HeadPool<UIHeadPosAdd> _pool2;
    HeadPool<UIHeadInfoBtn> _pool3;
    HeadPool<UIHeadComSettlement> _pool4;

    /// <summary>One per place in the team; null where a player is standing.</summary>
    UIHeadPosAdd?[] _listPosAdd = [];

    /// <summary>Of a team in what is chosen. Null until the modes are known.</summary>
    int? _places;

    /// <summary>Adds a plate above a player in the lobby. Null if the figure has no model.</summary>
    public static UIHeadTrain? Spown(CRoleObject? cRoleObject)
    {
        if (cRoleObject?.Transform is not { } model || Instance is not { } heads)
            return null;
        var plate = heads._pool.Take();
        plate.Set(model, Math.Clamp(cRoleObject.HeightOfHud() ?? minOffent, minOffent, maxcOffent));
        plate.Init(cRoleObject);
        return plate;
    }

    /// <summary>Adds a plate above a player on the podium.</summary>
    /// <inheritdoc cref="UIHeadComSettlement.Init"/>
    public static UIHeadComSettlement? Spown(CRoleObjectCombatSettlement? cRoleObject, bool isFirstWin, bool isWin,
        string name, bool isLose)
    {
        if (cRoleObject == null || Instance is not { } heads)
            return null;
        var plate = heads._pool4.Take();
        plate.Set(cRoleObject.Transform, Math.Min(cRoleObject.HeightOfHud() ?? PodiumOffset, MostPodiumOffset));
        plate.Init(cRoleObject, isFirstWin, isWin, name, isLose);
        return plate;
    }

    public static UIHeadInfoBtn? SpownInfoBtn(CRoleObject? cRoleObject, Vector2 anchoredPos)
    {
        if (cRoleObject == null || Instance is not { } heads)
            return null;
        var menu = heads._pool3.Take();
        menu.Init(cRoleObject.PlayerInfo, anchoredPos);
        return menu;
    }

    /// <param name="index">Place in the team.</param>
    public static UIHeadPosAdd? SpownPos(int index)
    {
        if (Instance is not { } heads)
            return null;
        var plate = heads._pool2.Take();
        plate.Set(null, minOffent);
        Place(plate, index);
        return plate;
    }

    public static void Despown(UIHeadTrain? plate) => GiveBack(plate, static heads => heads._pool);

    public static void Despown(UIHeadPosAdd? plate) => GiveBack(plate, static heads => heads._pool2);

    public static void Despown(UIHeadInfoBtn? plate) => GiveBack(plate, static heads => heads._pool3);

    public static void Despown(UIHeadComSettlement? plate) => GiveBack(plate, static heads => heads._pool4);

    protected override void OnInitialize()
    {
        When(BoardBackdrop.Opened, static isOpen => IsVisable = !isOpen);
        _pool = PoolOf<UIHeadTrain>();
        _pool2 = PoolOf<UIHeadPosAdd>();
        _pool3 = PoolOf<UIHeadInfoBtn>();
        _pool4 = PoolOf<UIHeadComSettlement>();
        _listPosAdd = new UIHeadPosAdd?[GlobalConfig.Instance.modelPos.Count];
    }

    protected override void OnVisable()
    {
        Follow(CountPlaces, TeamManager.Instance.RefreshTeamStatus, ModeMgr.Instance.OnModeChange, ModeMgr.Instance.PvpTypeChangeCallback);
        Follow(TeamManager.Instance.RefreshTeamStatus, MoveMarkers);
    }

    protected override void HookLateUpdate()
    {
        if (_places == null)
            CountPlaces();
        if (_places is not { } places)
            return;
        var invites = UIHallMain.HasInstance && !HallState.Instance.Fsm.IsTransition;
        for (var i = 0; i < _listPosAdd.Length; i++)
        {
            var isWanted = invites && i < places && !IsTaken(i);
            if (isWanted == (_listPosAdd[i] != null))
                continue;
            if (!isWanted)
                Despown(_listPosAdd[i]);
            _listPosAdd[i] = isWanted ? SpownPos(i) : null;
        }
    }

    static void GiveBack<T>(T? plate, Func<UIHead, HeadPool<T>> poolOf) where T : UIHeadInfoBase, new()
    {
        if (plate != null && HasInstance)
            poolOf(Instance).GiveBack(plate);
    }

    /// <summary>The players have moved together or apart.</summary>
    void MoveMarkers()
    {
        for (var i = 0; i < _listPosAdd.Length; i++)
            if (_listPosAdd[i] is { } plate)
                Place(plate, i);
    }

    static void Place(UIHeadPosAdd plate, int index)
    {
        var rows = GlobalConfig.Instance.modelPos;
        if (rows.Count > 0
            && rows[Math.Clamp(TeamManager.Instance.MemberIds.Count - 1, 0, rows.Count - 1)].addPos is var places && index < places.Count)
            plate.PlaceAt(places[index]);
    }

    static bool IsTaken(int place)
    {
        var models = CitySceneManager.Instance.playersModels;
        for (var i = 0; i < models.Count; i++)
            if (models[i] is { Transform: not null } model && model.Index == place)
                return true;
        return false;
    }

    /// <summary>The template is named like its class.</summary>
    HeadPool<T> PoolOf<T>() where T : UIHeadInfoBase, new()
    {
        var template = Get<UILink>()!.Get(typeof(T).Name)!;
        template.SetActive(false);
        return new HeadPool<T>(template);
    }

    void CountPlaces() => _places = CfgDataMgr.Instance.GetModeDataCfgInfo(ModeMgr.Instance.CurrentMode) is not { } row ? null
        : ModeMgr.Instance.CheckTeamSupport(out _) ? (int)row.TeamPlayerNum : 0;
}

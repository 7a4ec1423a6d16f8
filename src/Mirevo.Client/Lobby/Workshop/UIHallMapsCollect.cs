/*
 * Shows the player's favourites in a grid and the shortcuts in a second list. UpdataUI asks
 * WorkshopMgr for the favourites, SortDataList orders them and SetViewData fills both views.
 * AddMap and SubMap only note pending changes, which are shown at once but reach the manager when
 * OnAccomplish sends them.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The player's favourites. Some of them can be made shortcuts, which count when the player confirms.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Workshop/UIHallMapsCollect")]
public class UIHallMapsCollect : UIMenu<UIHallMapsCollect>, IScreen<UIHallMapsCollect>
{
    public ScrollViewFiller ScrollView, MapScrollView;
    public MapItem MapItem;
    public MapListItem MapListItem;
    public Node EditBtn, OkBtn, Empty;
    public Text collectTxt, collectNum;
    public DropDown DropdownSortType;

    /// <summary>
    /// Pending changes. Change keeps a map id out of one list while it is in the other.
    /// </summary>
    readonly List<int> _addList = [], _subList = [];
    WorkshopUIContext _context = new();
    List<WorkshopMapBaseData> _curMapDataList = [];
    SortWayType _curSortType;

    /// <summary>Shortcuts as they will be after the changes.</summary>
    List<int> _nowSpeedyList = [];

    public bool IsEdit { get; private set; }

    /// <param name="arg">A <see cref="WorkshopUIContext"/> to choose for a room.</param>
    public static void OpenUI(object? arg = null) => HallMapsCollectState.Open(arg);

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (HasInstance)
            Instance.InitUI(arg as WorkshopUIContext ?? new());
    }

    public void InitUI(WorkshopUIContext context)
    {
        _context = context;
        UpdataUI();
    }

    public void UpdataUI() => WorkshopMgr.Instance.GetCollectDatas(maps =>
    {
        // OfType also drops null entries. Maps that are not open are left out, so Empty can show
        // although the player has favourites.
        _curMapDataList = [.. maps.OfType<WorkshopMapBaseData>().Where(map => map.Open)];
        SortDataList();
    });

    public void SortDataList()
    {
        // CreateTime goes by ReviewTime. Any value without its own case, such as None, puts the
        // maps with the most current players first, then breaks ties by score, review time and id.
        // The other orders keep tied maps as they stood before, since LINQ sorting is stable.
        _curMapDataList = [.. _curSortType switch
        {
            SortWayType.CreateTime => _curMapDataList.OrderBy(map => map.ReviewTime),
            SortWayType.UpdateTime => _curMapDataList.OrderBy(map => map.UpdatedTime),
            SortWayType.Grade => _curMapDataList.OrderByDescending(map => map.Score),
            _ => _curMapDataList.OrderByDescending(map => map.CurrentNum).ThenByDescending(map => map.Score).ThenBy(map => map.ReviewTime)
                .ThenByDescending(map => map.Id),
        }];
        SetViewData();
    }

    public bool CheckMapInSpeedy(int mapid) => _nowSpeedyList.Contains(mapid);

    public void AddMap(int mapid) => Change(mapid, _addList, _subList);

    public void SubMap(int mapid) => Change(mapid, _subList, _addList);

    public void OnEdit()
    {
        IsEdit = true;
        SetViewData();
    }

    public void OnAccomplish()
    {
        IsEdit = false;
        // Copies are sent, because the lists themselves are cleared below.
        WorkshopMgr.Instance.ReqMapSpeedy([.. _addList], ShortcutMapsOP.MoveIn);
        WorkshopMgr.Instance.ReqMapSpeedy([.. _subList], ShortcutMapsOP.MoveOut);
        // Drawn before the lists are cleared, so the shortcuts still show the changes even if the
        // manager's own list doesn't have them yet.
        SetViewData();
        _addList.Clear();
        _subList.Clear();
    }

    public void OnDropdownSortType(int index)
    {
        // The index is cast as it is, so the entries from MapLists.FillOrders have to follow the
        // numbering of SortWayType.
        _curSortType = (SortWayType)index;
        SortDataList();
    }

    public void OnClose()
    {
        HallState.GoBack();
        Close();
    }

    protected override void OnInitialize()
    {
        MapItem.Node.SetActive(false);
        MapListItem.Node.SetActive(false);
        MapLists.FillOrders(DropdownSortType);
        DropdownSortType.OnChanged.Add(OnDropdownSortType);
    }

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        Follow(UpdataUI, WorkshopMgr.Instance.UpdataCollectList, WorkshopMgr.Instance.OnCommonBaseDataChangeCallback);
    }

    /// <summary>What is added and removed again needs no change at all.</summary>
    void Change(int mapid, List<int> list, List<int> opposite)
    {
        // With shortcuts 1 and 2, SubMap(2) puts 2 into _subList; AddMap(2) then takes it out
        // again and leaves _addList empty. A repeated call adds no duplicate.
        if (!opposite.Remove(mapid) && !list.Contains(mapid))
            list.Add(mapid);
        SetViewData();
    }

    void SetViewData()
    {
        collectNum.Content = MapLists.Count();
        EditBtn.SetActive(!IsEdit);
        OkBtn.SetActive(IsEdit);
        Empty.SetActive(_curMapDataList.Count == 0);
        collectTxt.Content = Localization.GetText(IsEdit ? "Workshop_Collection _UIContent_2" : "Workshop_Collection _UIContent_1");
        // Shortcuts 1 and 2 with 3 added and 1 removed give 2 and 3. Rebuilt before the views are
        // filled, because CheckMapInSpeedy answers from this list.
        _nowSpeedyList = [.. WorkshopMgr.Instance.GetSpeedList().Union(_addList).Except(_subList)];
        MapLists.FillGrid(MapScrollView, MapListItem.Node, _curMapDataList, _OnClickMapItem);
        MapLists.Fill(ScrollView, MapItem.Node, WorkshopMgr.Instance.GetLocalMapDatasByIds(_nowSpeedyList), _OnClickMapItem);
    }

    void _OnClickMapItem(int mapId) => MapVisit.Open(mapId, _context, this);
}

public class HallMapsCollectState : MapScreenState<HallMapsCollectState, UIHallMapsCollect>;

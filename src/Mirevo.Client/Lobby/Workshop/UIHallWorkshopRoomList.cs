namespace Mirevo.Client.Lobby;

/// <summary>Open rooms to join, and the way to an own one.</summary>
[ResourceConfig("UI/Templates/Hall/CreateRoom/UIHallWorkshopRoomList")]
[Bar(ToolBarShowType.None, ToolBarShowType2.None)]
public class UIHallWorkshopRoomList : UIMenu<UIHallWorkshopRoomList>, IScreen<UIHallWorkshopRoomList>
{
    public ScrollViewFiller Rooms;
    public Node Item, Empty;
    public InputField TxtInputField;
    public Node RoomListSwitchBtn, QuickJoinRoomBtn;
    public Text SwitchBtnText, ModeText;

    readonly List<TeamBaseInfo> _localDatas = [], _shown = [];
    WorkshopMatchData? _data;
    int _curMode = UIRoomListSelectMode.AllModes;
    RoomFilter _filter = new();

    /// <summary>The list of a map can also show the rooms of all maps.</summary>
    bool _isOfAllMaps;

    /// <param name="arg">A <see cref="WorkshopMatchData"/> for the rooms of one map.</param>
    public static void OpenUI(object? arg = null) => HallWorkshopRoomListState.Enter(arg);

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        ShowPopup();
        if (HasInstance)
            Instance.Show(arg as WorkshopMatchData);
    }

    public void Refresh() => TeamManager.Instance.ReqRoomList(_isOfAllMaps ? 0 : _data?.MapId ?? 0, rooms =>
    {
        if (!IsDestroyed)
            Fill(rooms);
    });

    public void Search()
    {
        if (TxtInputField.Text.Trim() is not { Length: > 0 } text)
            Refresh();
        else if (!uint.TryParse(text, out var id))
            UIPopupTips.ShowLocalized("Create_Room_Settings_14");
        else if (id == TeamManager.Instance.TeamId)
            UIPopupTips.ShowLocalized("Create_Room_Tips_4");
        else
            TeamManager.Instance.ReqSearchRoom(id, room =>
            {
                if (!IsDestroyed)
                    Fill(room == null ? [] : [room]);
            });
    }

    public void Find() => UICreateRoomFindPopup.ShowPopup();

    public void Create() => UIHallBaseCreateRoomSet.OpenUI(_data == null ? null : WorkshopMgr.RoomFor(_data.MapId, _data.SubModeInfoId));

    public void Filter()
    {
        if (_data == null)
            UIRoomListSelectMode.OpenUI(mode => Narrow(mode, _filter), _curMode);
        else
            UIRoomListWorkshopSelectPopup.OpenUI(WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(_data.MapId, true),
                filter => Narrow(_curMode, filter));
    }

    public void SwitchList()
    {
        _isOfAllMaps = !_isOfAllMaps;
        ShowKind();
        Refresh();
    }

    public void QuickJoin() => WorkshopMgr.Instance.ReqWorkshopMatch(_data!.MapId, _filter.SubModeId);

    public void OnClose()
    {
        if (HallWorkshopRoomListState.IsInstanceActive)
            HallState.GoBack();
        Close();
    }

    /// <summary>Also used by the samples, which have no server.</summary>
    public void Fill(IEnumerable<TeamBaseInfo> rooms)
    {
        _localDatas.Clear();
        _localDatas.AddRange(rooms);
        ShowRooms();
    }

    protected override void OnInitialize()
    {
        Item.SetActive(false);
        TxtInputField.ContentType = ContentType.Integer;
        TxtInputField.OnSubmit.Add(text =>
        {
            if (text != "")
                Search();
        });
    }

    protected override void OnVisable() => When(BackKey.Pressed, OnClose);

    /// <summary>Whoever comes back from a room finds the list as it was, until the new one has come.</summary>
    void Show(WorkshopMatchData? data)
    {
        if (data?.MapId != _data?.MapId)
        {
            (_isOfAllMaps, _filter) = (false, new());
            _localDatas.Clear();
        }
        _data = data;
        ShowKind();
        ShowRooms();
        Refresh();
    }

    void ShowKind()
    {
        ModeText.Content = _data != null ? Localization.GetText("Workshop_Filter") : UIRoomListSelectMode.NameOf(_curMode);
        RoomListSwitchBtn.SetActive(_data != null);
        QuickJoinRoomBtn.SetActive(_data != null && !_isOfAllMaps);
        SwitchBtnText.Content = Localization.GetText(_isOfAllMaps ? "Workshop_Room_UIButton_2" : "Workshop_Room_UIButton_1");
    }

    void Narrow(int mode, RoomFilter filter)
    {
        if (IsDestroyed)
            return;
        (_curMode, _filter) = (mode, filter);
        ShowKind();
        ShowRooms();
    }

    void ShowRooms()
    {
        _shown.Clear();
        foreach (var room in _localDatas)
            if (IsWanted(room))
                _shown.Add(room);
        Empty.SetActive(_shown.Count == 0);
        (Rooms.Template, Rooms.ItemsParams) = (Item, _shown);
        Rooms.RefreshItems();
    }

    bool IsWanted(TeamBaseInfo room)
    {
        var map = room.WSSetting?.MapId ?? 0;
        if (_data != null)
            return _filter.Passes(room);
        return room.SubMode < BattleCreateInfo.FirstMeleeRule
            && (_curMode == UIRoomListSelectMode.AllModes || map == 0 && room.SubMode == _curMode);
    }
}

public class HallWorkshopRoomListState : ScreenState<HallWorkshopRoomListState, UIHallWorkshopRoomList>;

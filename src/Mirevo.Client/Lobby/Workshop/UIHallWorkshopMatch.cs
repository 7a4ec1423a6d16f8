namespace Mirevo.Client.Lobby;

/// <summary>Two ways into a match on a map: with whoever waits there, or in a room of one's own.</summary>
[ResourceConfig("UI/Templates/Hall/Workshop/UIHallWorkshopMatch")]
public class UIHallWorkshopMatch : UIMenu<UIHallWorkshopMatch>, IScreen<UIHallWorkshopMatch>
{
    public Text MapName;
    public TicketPrice Consume1, Consume2;

    WorkshopMatchData _data = new();

    /// <param name="arg">A <see cref="WorkshopMatchData"/>.</param>
    public static void OpenUI(object? arg)
    {
        if (arg is WorkshopMatchData && HallState.IsInstanceActive && !HallWorkshopMatchState.IsInstanceActive)
            HallWorkshopMatchState.Enter(arg);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        ShowPopup();
        if (HasInstance && arg is WorkshopMatchData data)
            Instance.InitData(data);
    }

    public void InitData(WorkshopMatchData arg)
    {
        _data = arg;
        WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(arg.MapId, true);
        ShowPrice();
    }

    public void OnClickClose()
    {
        if (HallWorkshopMatchState.IsInstanceActive)
            HallState.GoBack();
    }

    public void FindMatch()
    {
        WorkshopMgr.Instance.StartWorkshopMatch(_data.MapId, _data.SubModeInfoId);
        UIHallMain.OpenUI();
    }

    public void CreateRoom() => UIHallBaseCreateRoomSet.OpenUI(WorkshopMgr.RoomFor(_data.MapId, _data.SubModeInfoId));

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClickClose);
        When(WorkshopMgr.Instance.DetailDataChanged, OnDetails);
        Follow(ShowPrice, BagDataMgr.Instance.DataChangeDlg);
    }

    void OnDetails(WorkshopMapDetailData map)
    {
        if (map.Id == _data.MapId)
            ShowPrice();
    }

    void ShowPrice()
    {
        var map = WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(_data.MapId, false);
        var variant = WorkshopUtility.GetSubModeDataById(map, _data.SubModeInfoId);
        MapName.Content = WorkshopUtility.NameOf(map.BaseData, _data.SubModeInfoId);
        Consume1.Show(variant);
        Consume2.Show(variant);
    }
}

public class HallWorkshopMatchState : BriefScreenState<HallWorkshopMatchState, UIHallWorkshopMatch>;

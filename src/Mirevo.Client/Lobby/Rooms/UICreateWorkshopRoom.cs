namespace Mirevo.Client.Lobby;

/// <summary>A room for a player's map, with the map's price and rules.</summary>
public class UICreateWorkshopRoom : UICreateRoom
{
    public const string ResPatch = "UI/Templates/Hall/CreateRoom/UICreateWorkshopRoom";

    public TicketPrice ConsumeObj;
    public Node AddAIBtn;

    WorkshopMatchData _workshopMatchData = new();

    /// <param name="arg">A <see cref="WorkshopMatchData"/>.</param>
    public static new void OpenUI(object? arg = null)
    {
        if (arg is WorkshopMatchData && HallState.IsInstanceActive)
            HallCreateWorkshopRoomState.Enter(arg);
    }

    /// <summary>Called by the lobby states of rooms; use <see cref="OpenUI"/> elsewhere.</summary>
    public static new void ShowUI(object? arg)
    {
        if (!HasInstance)
            ShowPopup(ResPatch, useBundle: true);
        if (HasInstance && Instance is UICreateWorkshopRoom room && arg is WorkshopMatchData data)
            room.Init(data);
    }

    public void Init(WorkshopMatchData data)
    {
        _workshopMatchData = data;
        WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(data.MapId, true);
        SetWorkshopConsume();
        WorkshopMgr.Instance.FindVariant(new() { MapId = data.MapId, SubMapId = data.SubModeInfoId }, _ =>
        {
            if (IsDestroyed || _workshopMatchData != data)
                return;
            SetWorkshopConsume(); // a guest may never have seen the captain's map before
            UIPopupWorkshopConsumeTips.OpenUI(data.MapId, data.SubModeInfoId);
        });
        AskForStake();
    }

    public void _OnClickMapDesBtn() => UIWorkshopGameRulePopup.OpenUI(_workshopMatchData.MapId, _workshopMatchData.SubModeInfoId);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        AddAIBtn.Parent!.SetActive(false); // only people play there
        When(WorkshopMgr.Instance.DetailDataChanged, RefreshWorkshopView);
    }

    protected override void OnUninitialize()
    {
        base.OnUninitialize();
        UIPopupWorkshopConsumeTips.DestroyInstance();
        UIWorkshopGameRulePopup.DestroyInstance();
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        Follow(BagDataMgr.Instance.DataChangeDlg, SetWorkshopConsume);
    }

    protected override bool Fits(TeamOPSetting setting) => _workshopMatchData.MapId == 0 // not told yet
        || setting.Workshop is { } map && (map.MapId, map.SubMapId) == (_workshopMatchData.MapId, _workshopMatchData.SubModeInfoId);

    /// <summary>They have a window of their own.</summary>
    protected override string RulesOf(TeamOPSetting setting) => "";

    void RefreshWorkshopView(WorkshopMapDetailData map)
    {
        if (map.Id != _workshopMatchData.MapId)
            return;
        UINetRawImage.Prepare(map.LoadingImgUrl); // for the way into the match
        RefreshTeamData();
        SetWorkshopConsume();
    }

    void SetWorkshopConsume() => ConsumeObj.Show(
        WorkshopUtility.GetSubModeDataById(WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(_workshopMatchData.MapId, false),
            _workshopMatchData.SubModeInfoId));
}

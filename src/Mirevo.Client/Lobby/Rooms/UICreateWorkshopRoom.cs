namespace Mirevo.Client.Lobby;

/// <summary>A room for a player's map, with the map's price and rules.</summary>
public class UICreateWorkshopRoom : UICreateRoom
{
    public const string ResPatch = "UI/Templates/Hall/CreateRoom/UICreateWorkshopRoom";

    public TicketPrice ConsumeObj;
    public UIRewardComponent UIRewardComponent;
    public Node PutRewardBtn, AddAIBtn;

    WorkshopMatchData _workshopMatchData = new();

    /// <param name="arg">A <see cref="WorkshopMatchData"/>.</param>
    public static new void OpenUI(object? arg = null)
    {
        if (arg is WorkshopMatchData && HallState.IsInstanceActive)
            HallState.Instance.Fsm.EnterState(HallCreateWorkshopRoomState.Name, arg);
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
        UIPopupWorkshopConsumeTips.OpenUI(data.MapId, data.SubModeInfoId);
        if (WorkshopUtility.CheckTeamOPSettingCanPutReward(TeamManager.Instance.CustomInfo.SettingData))
            UIWorkshopRoomPutRewardPopup.OpenUI();
    }

    public void PutReward() => UIWorkshopRoomPutRewardPopup.OpenUI();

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
        UIWorkshopRoomPutRewardPopup.DestroyInstance();
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        Follow(BagDataMgr.Instance.DataChangeDlg, SetWorkshopConsume);
    }

    protected override void RefreshTeamData()
    {
        base.RefreshTeamData();
        var room = TeamManager.Instance.CustomInfo;
        var bounty = WorkshopUtility.CheckTeamOPSettingIsBounty(room.SettingData) ? GoodsData.Create((uint)room.SettingData!.Bounty.CurrencyId, 1) : null;
        UIRewardComponent.Node.SetActive(bounty != null);
        PutRewardBtn.SetActive(WorkshopUtility.CheckTeamOPSettingCanPutReward(room.SettingData));
        if (bounty != null)
            UIRewardComponent.Init(room.GetPlayerPutAllReward(), room.GetPlayerPutRewardByUserId(SelfPlayerInfo.UserId ?? ""), bounty.GetSpriteName(eSpriteSizeType.Null));
    }

    void RefreshWorkshopView(WorkshopMapDetailData map)
    {
        if (map.Id != _workshopMatchData.MapId)
            return;
        RefreshTeamData();
        SetWorkshopConsume();
    }

    void SetWorkshopConsume() => ConsumeObj.Show(
        WorkshopUtility.GetSubModeDataById(WorkshopMgr.Instance.GetLocalWorkshopMapDetailInfoById(_workshopMatchData.MapId, false), _workshopMatchData.SubModeInfoId));
}

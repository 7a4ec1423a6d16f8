namespace Mirevo.Client.Lobby;

/// <summary>The player's room: who sits where, what is played, and the captain's tools.</summary>
[ResourceConfig("UI/Templates/Hall/CreateRoom/UICreateRoom")]
[Bar(ToolBarShowType.None, ToolBarShowType2.None)]
public partial class UICreateRoom : UIMenu<UICreateRoom>
{
    /// <summary>So that a double click that made the room presses nothing in it.</summary>
    const float QuietTime = .3f;

    public RoomShowItem RoomShowItem;
    public Text RoomNumText, StartBtnText, SwapText, RulesText, InvitesText;
    public Node PlayerListRect, Onlookers, CaptionBtns, StartBtn, StartGlow, ArrowBtn, Arrow, TeamInvitesBtn, PutRewardBtn;
    public RectNode TopArea;
    public UIRewardComponent UIRewardComponent;
    public RectNode Players;
    public UIRoomPlayerSlot PlayerSlot, ObserverSlot, RefereeSlot;
    public Text ObserveText, RefereeText;

    /// <summary>Place of the seats beside the onlookers, and without them.</summary>
    public float ObPos = -176, NormalPos;

    /// <summary>Height of the panel on top while it tells the rules.</summary>
    public float TopAreaH = 199;

    readonly List<UIRoomPlayerSlot> _players = [], _observers = [], _referees = [];
    CustomInfoData _customInfo;
    UIRoomSlotSwapper _swapper;
    float _foldedHeight;

    static TeamManager Team => TeamManager.Instance;

    /// <summary>In a room that another program has opened, that program arranges what these do.</summary>
    List<Button> BlockBts => CaptionBtns.GetAllBelow<Button>();

    /// <param name="arg">Ignored: there is only the player's room.</param>
    /// <inheritdoc cref="TeamScreen.EnterRoom"/>
    public static void OpenUI(object? arg = null) => TeamScreen.EnterRoom();

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        if (Team.CustomInfo is { WorkshopIsValid: true, SettingData.Workshop: { } map })
            UICreateWorkshopRoom.ShowUI(new WorkshopMatchData { MapId = map.MapId, SubModeInfoId = map.SubMapId });
        else
        {
            ShowPopup();
            AskForStake();
        }
    }

    /// <summary>Reminds who hasn't staked anything yet.</summary>
    protected static void AskForStake()
    {
        if (WorkshopUtility.CheckTeamOPSettingCanPutReward(Team.CustomInfo.SettingData)
            && Team.CustomInfo.GetPlayerPutRewardByUserId(SelfPlayerInfo.UserId ?? "") == 0)
            UIWorkshopRoomPutRewardPopup.OpenUI();
    }

    protected override void OnInitialize()
    {
        UIScreenLock.Add(nameof(UICreateRoom), QuietTime, bShow: false);
        _customInfo = Team.CustomInfo;
        if (CommonPlatformManager.Instance.IsCommonPlatformRoomVaild)
            BlockBts.ForEach(button => button.Interactable = false);
        _swapper = new UIRoomSlotSwapper(_customInfo);
        foreach (var seat in (ReadOnlySpan<UIRoomPlayerSlot>)[PlayerSlot, ObserverSlot, RefereeSlot])
            seat.Node.SetActive(false);
        _foldedHeight = TopArea.SizeDelta.Y;
    }

    protected override void OnUninitialize() => UIWorkshopRoomPutRewardPopup.DestroyInstance();

    protected override void OnVisable()
    {
        When(BackKey.Pressed, OnClose);
        Follow(RefreshTeamData, Team.RefreshTeamStatus, Team.OnSettingChange, Team.OnRoomSubModeChange, Team.OnTeamOPNtf,
            PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, PlayerInfoManager.Instance.OnPlayerStatusChange, _swapper.Changed);
        Follow(Team.InviteDataChangeDlg, UpdateInvited);
    }

    protected override void OnInvisable() => UIPopupDialog.DestroyInstance();

    protected virtual void RefreshTeamData()
    {
        if (!Team.HasTeam || !Team.IsRoom || _customInfo.SettingData is not { } setting)
            return;
        if (!Fits(setting))
        {
            DestroyInstance();
            ShowUI(null);
            return;
        }
        RoomShowItem.Init(setting);
        RoomNumText.Content = $"{Team.MemberIds.Count}/{Team.MaxTeamMember}";
        RulesText.Content = RulesOf(setting);
        ArrowBtn.SetActive(RulesText.Content != "");
        ShowSeats(setting);
        ShowStakes(setting);
        ShowButtons();
    }

    /// <summary>The captain can choose another map, or a mode in place of one, which have a window each.</summary>
    protected virtual bool Fits(TeamOPSetting setting) => !WorkshopUtility.CheckTeamOPSettingIsWorkshop(setting);

    protected virtual string RulesOf(TeamOPSetting setting) => ModeMgr.RulesOf((PVPMODE)setting.SubMode);

    /// <summary>Invitations to other teams.</summary>
    void UpdateInvited()
    {
        TeamInvitesBtn.SetActive(Team.GetInvitedCnt() > 0);
        InvitesText.Content = $"{Team.GetInvitedCnt()}";
    }

    void ShowStakes(TeamOPSetting setting)
    {
        var currency = WorkshopUtility.CheckTeamOPSettingIsBounty(setting) ? GoodsData.Create((uint)setting.Bounty.CurrencyId, 1) : null;
        UIRewardComponent.Node.SetActive(currency != null);
        PutRewardBtn.SetActive(WorkshopUtility.CheckTeamOPSettingCanPutReward(setting));
        if (currency != null)
            UIRewardComponent.Init(_customInfo.GetPlayerPutAllReward(), _customInfo.GetPlayerPutRewardByUserId(SelfPlayerInfo.UserId ?? ""),
                currency.GetSpriteName(eSpriteSizeType.Null));
    }

    void ShowSeats(TeamOPSetting setting)
    {
        var hasOnlookers = setting.TeamType == TEAMTYPE.Observer;
        Onlookers.SetActive(hasOnlookers);
        Players.AnchoredPosition = Players.AnchoredPosition with { X = hasOnlookers ? ObPos : NormalPos };
        var campSize = Math.Max(1, CfgDataMgr.Instance.GetModeSupportCampPlayerCount(_customInfo.CustomSubModeUint));
        foreach (var seat in _customInfo.RoomPlayerDict.Values)
            SeatOf(_players, PlayerSlot, seat.SlotNum).InitData(seat, _swapper, seat.SlotNum / campSize + 1);
        if (!hasOnlookers)
            return;
        var row = CfgDataMgr.Instance.GetModeDataCfgInfo(PVPMODE.Custom);
        ShowOnlookers(_observers, ObserverSlot, _customInfo.RoomObserverList, TEAMGROUP.TypeObserver, row?.AudienceNumLimit ?? 0,
            ObserveText, "Friend_Room_Observer_Title");
        ShowOnlookers(_referees, RefereeSlot, _customInfo.RoomRefereeList, TEAMGROUP.TypeReferee, row?.JudgmentNumLimit ?? 0, RefereeText,
            "Firend_Room_Referee_Title");
    }

    void ShowOnlookers(List<UIRoomPlayerSlot> seats, UIRoomPlayerSlot template, List<string> ids, TEAMGROUP group,
        int most, Text title, string key)
    {
        title.Content = $"{Localization.GetText(key)} {ids.Count}/{most}";
        var canCome = !ids.Contains(SelfPlayerInfo.UserId ?? "");
        for (var i = 0; i < Math.Max(most, ids.Count); i++)
        {
            var seat = new RoomBaseSlotInfo(0) { BelongArea = group };
            seat.SetSlotUser(i < ids.Count ? ids[i] : "");
            SeatOf(seats, template, i).InitData(seat, _swapper, 1, isInviting: canCome && i == ids.Count);
        }
    }

    static UIRoomPlayerSlot SeatOf(List<UIRoomPlayerSlot> seats, UIRoomPlayerSlot template, int index)
    {
        while (seats.Count <= index)
            seats.Add((UIRoomPlayerSlot)template.Clone()!);
        return seats[index];
    }

    void ShowButtons()
    {
        var isCaptain = Team.IsCaptain(SelfPlayerInfo.UserId);
        var plays = _customInfo.TryGetPlayerGroupByUserId(SelfPlayerInfo.UserId ?? "") == TEAMGROUP.TypeCompetotpr;
        CaptionBtns.SetActive(isCaptain);
        StartBtn.SetActive(isCaptain || plays);
        StartGlow.SetActive(StartBtn.ActiveSelf);
        StartBtnText.Content = Localization.GetText(isCaptain ? "Hall_StartChess"
            : Team.IsReady(SelfPlayerInfo.UserId ?? "") ? "Hall_ReadyCancel"
            : "Hall_Ready");
        SwapText.Content = Localization.GetText(_swapper.IsChangeSlotState ? "Common_Cancel" : "Create_Room_List_11");
    }
}

namespace Mirevo.Client.Lobby;

/// <summary>The rules of a room, before it is made and later.</summary>
[ResourceConfig("UI/Templates/Hall/CreateRoom/UIHallBaseCreateRoomSet")]
public partial class UIHallBaseCreateRoomSet : UIMenu<UIHallBaseCreateRoomSet>, IScreen<UIHallBaseCreateRoomSet>
{
    const int LongestName = 21;

    public InputField InputRoomName, InputRoomNamePassword;
    public DropDown DropdownRoomType, DropdownRoomVisibility, DropdownRoomPrivilege;
    public Node BtnCreate, BtnSet;
    public UICreateRoomSelectModeItem UIModeItem;
    public UICreateRoomWorkshopModeItem UIWorkshopModeItem;

    public TeamOPSetting TeamSetting { get; private set; } = new();

    static TeamManager Team => TeamManager.Instance;

    static string DefaultName => Localization.GetText("Create_Room_Settings_12", SelfPlayerInfo.PlayerInfo.UserName);

    /// <param name="arg">Rules to begin with; null for the usual ones.</param>
    public static void OpenUI(object? arg = null)
    {
        if (!HallBaseCreateRoomSetState.IsInstanceActive)
            HallBaseCreateRoomSetState.Enter(arg);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg)
    {
        ShowPopup();
        if (HasInstance)
            Instance.InitData(arg as TeamOPSetting);
    }

    public void InitData(TeamOPSetting? data)
    {
        TeamSetting = data?.Clone() ?? new TeamOPSetting { Visible = true, InviteAuthority = 1, LockGroups = { false, false, false } };
        if (TeamSetting.Name == "")
            TeamSetting.Name = DefaultName;
        InputRoomName.Text = TeamSetting.Name;
        InputRoomNamePassword.Text = TeamSetting.Pwd;
        DropdownRoomType.SetValue(TeamSetting.TeamType == TEAMTYPE.Observer ? 1 : 0, notify: false);
        DropdownRoomVisibility.SetValue(TeamSetting.Visible ? 0 : 1, notify: false);
        DropdownRoomPrivilege.SetValue(TeamSetting.InviteAuthority, notify: false);
        BtnCreate.SetActive(!Team.IsRoom);
        BtnSet.SetActive(Team.IsRoom);
        ShowMode();
        if (TeamSetting.Workshop is { MapId: not 0 and var map })
            WorkshopMgr.Instance.GetWorkshopMapDetailInfoById(map, null);
        ShowStakes();
    }

    public void OnClickCloseBtn()
    {
        if (HallBaseCreateRoomSetState.IsInstanceActive)
            HallState.GoBack();
    }

    public void ChooseMode() => UIHallSelectMode.OpenUI(new SelectModeContext { SettingData = TeamSetting });

    public void Create()
    {
        if (CMatch.ExpectSec > 0)
            UIPopupTips.ShowLocalized("Mode_Tips_7", negativeFeedbackAudio: true);
        else if (TeamSetting.Bounty is { CurrencyId: not 0 } stakes && stakes.CurrencyMax < stakes.CurrencyMin)
            UIPopupTips.ShowLocalized("Workshop_SetRoom_UIContent_4");
        else if (!WorkshopMgr.Instance.CheckTicket(TeamSetting.Workshop))
            return; // the player can buy one now
        else if (!Team.IsValid)
            Team.ReqCreateTeam(PVPMODE.Custom, TeamSetting, null);
        else if (Team.IsCaptain(SelfPlayerInfo.UserId))
            Team.ReqSwitchToRoom(TeamSetting);
        else
            UIPopupDialog.Confirm(Localization.GetText("Create_Room_Tips_Content_0"),
                () =>
                {
                    if (!TeamTexts.RefuseWhileSearching()) // the captain may have begun meanwhile
                        Team.ReqCreateTeam(PVPMODE.Custom, TeamSetting, null);
                }, yes: "Common_Ok", no: "Common_Cancel");
    }

    public void Change()
    {
        if (!Team.IsRoom)
            UIPopupTips.ShowLocalized("Create_Room_Tips_11");
        else if (Team.IsCaptain(SelfPlayerInfo.UserId))
            Team.ReqChangeRoomSetting(TeamSetting, () => UICreateRoom.OpenUI());
        else
            UICreateRoom.OpenUI();
    }

    /// <summary>The catalogue may tell only now what the map is called.</summary>
    protected override void OnVisable() => When(WorkshopMgr.Instance.DetailDataChanged, _ => ShowMode());

    protected override void OnInitialize()
    {
        When(BackKey.Pressed, OnClickCloseBtn);
        Fill(DropdownRoomType, "Create_Room_Room_Type_0", "Create_Room_Room_Type_1");
        Fill(DropdownRoomVisibility, "Create_Room_Settings_10", "Create_Room_Settings_11");
        Fill(DropdownRoomPrivilege, "Create_Room_Room_Authority_0", "Create_Room_Room_Authority_1");
        InputRoomName.OnEndEdit.Add(SetName);
        InputRoomNamePassword.OnEndEdit.Add(text => (TeamSetting.Pwd, TeamSetting.PwdOpen) = (text, text != ""));
        DropdownRoomType.OnChanged.Add(SetType);
        DropdownRoomVisibility.OnChanged.Add(index => TeamSetting.Visible = index == 0);
        DropdownRoomPrivilege.OnChanged.Add(index => TeamSetting.InviteAuthority = index);
        PrepareStakes();
    }

    static void Fill(DropDown list, params ReadOnlySpan<string> keys)
    {
        list.Options = [];
        foreach (var key in keys)
            list.Options.Add(new DropDownOption { Text = Localization.GetText(key) });
        list.ShowValue();
    }

    void SetName(string text)
    {
        if (!OrskParam.IsOrskChannel && Util.IsExistBadWords(text))
            UIPopupTips.ShowLocalized("SetName_4");
        else
        {
            var name = Util.RemoveRichTextChar(Util.RemoveEmoji(text)).Trim();
            TeamSetting.Name = name == "" ? DefaultName : Util.PreprocessNickname(name, LongestName);
        }
        InputRoomName.Text = TeamSetting.Name;
    }

    /// <summary>The seats depend on it, so it can't change while people sit there.</summary>
    void SetType(int index)
    {
        if (!Team.IsRoom)
        {
            TeamSetting.TeamType = index == 1 ? TEAMTYPE.Observer : TEAMTYPE.Normal;
            return;
        }
        UIPopupTips.ShowLocalized("Room_Tips_ChangeMode_1");
        DropdownRoomType.SetValue(TeamSetting.TeamType == TEAMTYPE.Observer ? 1 : 0, notify: false);
    }

    void ShowMode()
    {
        var isMap = WorkshopUtility.CheckTeamOPSettingIsWorkshop(TeamSetting);
        UIModeItem.Node.SetActive(!isMap);
        UIWorkshopModeItem.Node.SetActive(isMap);
        if (isMap)
            UIWorkshopModeItem.SetModeItem(TeamSetting.Workshop.MapId, TeamSetting.Workshop.SubMapId);
        else
            UIModeItem.SetModeItem((PVPMODE)TeamSetting.SubMode);
    }
}

public class HallBaseCreateRoomSetState : BriefScreenState<HallBaseCreateRoomSetState, UIHallBaseCreateRoomSet>
{
    /// <summary>Whoever only looks at something else finds everything as it was.</summary>
    public override void OnLeaveState()
    {
        if (UIHallBaseCreateRoomSet.HasInstance)
            Remember(UIHallBaseCreateRoomSet.Instance.TeamSetting);
        base.OnLeaveState();
    }
}

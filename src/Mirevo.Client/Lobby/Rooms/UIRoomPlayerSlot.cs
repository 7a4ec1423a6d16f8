namespace Mirevo.Client.Lobby;

/// <summary>A seat in the room, for players or for onlookers.</summary>
public class UIRoomPlayerSlot : UILink
{
    public Image TeamCamp;
    public Node PlayerItem, ChangeIcon, ChangingIcon, KickBtn, PlayerIconRect, CaptionType, ReadyObj, AiObj, Own;
    public ScrollRoleText NameText;
    public Text LvText;
    public Image CupIcon;
    [Optional] public Image? CountryIcon, PlatformIcon;
    public UINVoiceTipsSpeaking Speaking;

    UIRoomSlotSwapper? _swapper;
    UIHeadBoxItem? _head;
    bool _isInviting;

    public RoomBaseSlotInfo? SlotInfo { get; private set; }

    public override void Initialize() => SetClickEvent(OnClickSlot);

    /// <param name="camp">From 1.</param>
    /// <param name="isInviting">Show that one can sit down here while it is free.</param>
    public void InitData(RoomBaseSlotInfo seat, UIRoomSlotSwapper swapper, int camp, bool isInviting = true)
    {
        (SlotInfo, _swapper, _isInviting) = (seat, swapper, isInviting);
        TeamCamp.SetSpriteDynamic($"camp_Color_{camp}");
        RefreshSlot();
    }

    public void RefreshSlot()
    {
        if (SlotInfo is not { } seat)
            return;
        PlayerItem.SetActive(!seat.IsNullSlot);
        ChangeIcon.SetActive(seat.IsNullSlot && _isInviting);
        ChangingIcon.SetActive(_swapper!.IsPicked(seat));
        KickBtn.SetActive(seat.IsAi && TeamManager.Instance.IsCaptain(SelfPlayerInfo.UserId));
        Own.SetActive(!seat.IsNullSlot && SelfPlayerInfo.IsSelf(seat.CurSlotUserId));
        if (!seat.IsNullSlot)
            ShowPlayer(seat.CurSlotUserId, seat.IsAi ? TeamManager.Instance.GetAiPlayerInfo(seat.CurSlotUserId) : seat.PlayerData);
    }

    void ShowPlayer(string id, PlayerInfo? player)
    {
        UIHeadBoxItem.ShowAt(ref _head, PlayerIconRect)?.Node.SetActive(player != null);
        _head?.InitUI(player, OnClickSlot);
        AiObj.SetActive(player == null);
        Speaking.BindPlayer(player);
        var team = TeamManager.Instance;
        CaptionType.SetActive(team.IsCaptain(id));
        ReadyObj.SetActive(!team.IsCaptain(id) && team.IsReady(id) && SlotInfo!.BelongArea == TEAMGROUP.TypeCompetotpr);
        NameText.SetText(player?.UserName
            ?? Localization.GetText("Create_Room_2", team.CustomInfo.RoomPlayerList.FindAll(TeamManager.GetMemberIsAi).IndexOf(id) + 1));
        player?.SetNamePassPortInfo(null, NameText, -1, FontStyle.Bold);
        CountryIcon?.Node.SetActive(player != null);
        if (CountryIcon != null && player != null)
            Util.SetAreaIdentifySprite(CountryIcon, player.Country, player.Province);
        PlatformIcon?.Node.SetActive(player != null);
        if (player != null)
            PlatformIcon?.SetSpriteDynamic(player.GetDeviceSprite);
        var isKnown = player is { UserName.Length: > 0 }; // the record arrives a little later
        LvText.Content = !isKnown ? "" : TeamTexts.Absence(player) ?? Localization.GetText("Team_26", player!.Level);
        var cup = !isKnown ? null : CupDataMgr.Instance.GetCupDataByScore(player!.MMR);
        CupIcon.Node.SetActive(cup != null);
        if (cup != null)
            CupIcon.SetSpriteDynamic(cup.Icon2);
    }

    void OnClickSlot()
    {
        if (SlotInfo is not { } seat)
            return;
        if (seat.IsNullSlot || _swapper!.IsChangeSlotState)
            _swapper!.TryChangeSlotOperate(seat);
        else if (!seat.IsAi)
            RoomSeatMenu.Open(seat, RectNode);
    }

    public void OnClickKickOff()
    {
        if (_swapper!.IsChangeSlotState)
            _swapper.IsChangeSlotState = false;
        else if (SlotInfo is { IsAi: true } seat)
            TeamManager.Instance.ReqKickOffPlayer(seat.CurSlotUserId, true, (uint)seat.SlotNum);
    }
}

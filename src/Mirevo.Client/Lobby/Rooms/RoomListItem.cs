namespace Mirevo.Client.Lobby;

/// <summary>An open room in the list, with what it costs and what it plays for.</summary>
public class RoomListItem : UILink, IScrollViewFillItem
{
    public Text TxtRoomID, TxtCaptainName, TxtModeName, TxtPlayerCount, TicketNum, RewardNumText;
    public Image Picture, Ticket, RewardIcon;
    public Node ImgLock, WorkshopRuleBtn, RewardItem;

    TeamBaseInfo? _room;

    WorkshopSetting? Map => _room?.WSSetting is { MapId: not 0 } map ? map : null;

    SubModeInfo? Variant => Map == null
        ? null : WorkshopUtility.GetSubModeDataById(WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(Map.MapId, true), Map.SubMapId);

    public override void Initialize() => When(WorkshopMgr.Instance.OnCommonBaseDataChangeCallback, _RefreshWorkshopItem);

    public void SetFillParam(object? p, int idx)
    {
        if (p is not TeamBaseInfo room)
            return;
        _room = room;
        TxtRoomID.Content = Localization.GetText("Room_ListNumber", room.TeamId);
        TxtCaptainName.Content = room.Name;
        TxtPlayerCount.Content = $"{room.CompetotperNum}/{room.CompetotperTotalNum}";
        ImgLock.SetActive(room.HasPwd);
        WorkshopRuleBtn.SetActive(Map != null);
        var currency = room.Bounty is { CurrencyId: not 0, CurrencyMax: > 0 } bounty ? GoodsData.Create((uint)bounty.CurrencyId, 1) : null;
        RewardItem.SetActive(currency != null);
        RewardNumText.Content = $"{room.BountyTotal}";
        if (currency != null)
            RewardIcon.SetSpriteDynamic(currency.GetSpriteName(eSpriteSizeType.Null));
        _RefreshWorkshopItem();
    }

    public void Join()
    {
        if (_room != null)
            TeamManager.Instance.EnterRoom(_room);
    }

    public void ShowRules()
    {
        if (Map is { } map)
            UIWorkshopGameRulePopup.OpenUI(map.MapId, map.SubMapId);
    }

    public void ExplainTicket() => UIPopupTipsExt.ShowItem(Ticket.Node, WorkshopUtility.GetSubModeConsume(Variant));

    void _RefreshWorkshopItem()
    {
        if (_room == null)
            return;
        TxtModeName.Content = Map is { } map
            ? WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(map.MapId, true)?.Name ?? ""
            : CfgDataMgr.Instance.GetModeName((uint)_room.SubMode);
        Picture.SetSpriteDynamic($"unlock_mode_{(Map == null ? _room.SubMode : (int)PVPMODE.Custom)}");
        var ticket = WorkshopUtility.GetSubModeConsume(Variant);
        Ticket.Node.SetActive(ticket != null);
        if (ticket == null)
            return;
        Ticket.SetSpriteDynamic(ticket.GetSpriteName(eSpriteSizeType.Null));
        TicketNum.Content = $"X{ticket.Count}";
    }
}

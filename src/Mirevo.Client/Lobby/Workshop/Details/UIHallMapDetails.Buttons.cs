/*
 * Handles the buttons of the map's details. StartGame depends on the context: with a room's
 * setting it stores the choice there and goes back, otherwise it opens the ticket prompt or the
 * match window. IsFree keeps the player from the room list and the author's maps while a room is
 * being set up. Votes go to WorkshopMgr, and the arrows turn the pictures.
 */
namespace Mirevo.Client.Lobby;

public partial class UIHallMapDetails
{
    public void Report() => UIMapsReport.OpenUI(_uiContext.ShowDetailsMapId);

    public void ShowRules() => UIMapRules.OpenUI(Variant?.CustomGameRule);

    public void Previous() => MovetoIndex(-1);

    public void Next() => MovetoIndex(1);

    public void Praise() => ScoredMap(true);

    public void Dislike() => ScoredMap(false);

    void ScoredMap(bool isLike)
    {
        // No vote yet compares as null, which differs from both values, so first and changed votes
        // are sent and a repeated one isn't.
        if (Maps.IsScored(_uiContext.ShowDetailsMapId)?.IsLike != isLike)
            Maps.ReqScoredMap(_uiContext.ShowDetailsMapId, isLike);
    }

    public void StartGame()
    {
        if (_curMapDetailData is not { } map || Variant is not { } variant)
            return;
        // The room is checked first, so choosing a map for it doesn't lead to the ticket prompt.
        if (_uiContext.Setting is { } room)
            ChooseFor(room, map.Id, variant.Id);
        else if (variant is { TicketType: not 0, TicketNum: not 0 })
            UIPopupWorkshopPlayTips.OpenUI(map.Id, variant.Id);
        else
            UIHallWorkshopMatch.OpenUI(new WorkshopMatchData { MapId = map.Id, SubModeInfoId = variant.Id });
    }

    /// <summary>Back to the settings of the room, however long the way here was.</summary>
    static void ChooseFor(TeamOPSetting room, int mapId, int subMapId)
    {
        room.Workshop ??= new WorkshopSetting();
        (room.Workshop.MapId, room.Workshop.SubMapId, room.SubMode) = (mapId, subMapId, 0);
        // Remembered before going back, so that the state returned to can find the new choice.
        HallBaseCreateRoomSetState.Remember(room);
        HallState.Instance.Fsm.TryTracebackState(HallBaseCreateRoomSetState.Name);
    }

    public void GoToRoom()
    {
        if (IsFree() && _curMapDetailData is { } map)
            UIHallWorkshopRoomList.OpenUI(new WorkshopMatchData { MapId = map.Id, SubModeInfoId = Variant?.Id ?? 0 });
    }

    /// <summary>Shows the author's other maps.</summary>
    public void OnAuthorInfo()
    {
        if (!IsFree() || _curMapDetailData is not { } map)
            return;
        Panel.SetActive(false);
        Author.Node.SetActive(true);
        Author.InitUI(map.AuthorData);
    }

    /// <summary>Who sets up a room has to finish that first.</summary>
    bool IsFree()
    {
        if (_uiContext.Setting != null)
            UIPopupTips.ShowLocalized("Workshop_Mapinfo_Tips_1");
        return _uiContext.Setting == null;
    }
}

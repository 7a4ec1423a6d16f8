namespace Mirevo.Client.Lobby;

/// <summary>Joins a room of which the player has heard the number.</summary>
[ResourceConfig("UI/Templates/Hall/CreateRoom/UICreateRoomFindPopup")]
[With<UIHallWorkshopRoomList>]
public class UICreateRoomFindPopup : UIClosableMenu<UICreateRoomFindPopup>
{
    public InputField InputField;
    public Text txtName, txtMamberCount;
    public Node ImgRoomNameBG;

    TeamBaseInfo? _room;

    static TeamManager Team => TeamManager.Instance;

    public void ReqFindRoom(string text)
    {
        ClearAll();
        if (text == "")
            UIPopupTips.ShowLocalized("Create_Room_Tips_3");
        else if (!uint.TryParse(text, out var id))
            UIPopupTips.ShowLocalized("Create_Room_Tips_5");
        else if (id == Team.TeamId)
            UIPopupTips.ShowLocalized("Create_Room_Tips_4");
        else
            Team.ReqSearchRoom(id, room =>
            {
                if (!IsDestroyed && room != null)
                    Show(room);
            });
    }

    public void ReqJoinTeam()
    {
        if (CPunishment.IsPunishmentByTypeByMode(PUNISHMENTTYPE.ForbidPlayGame, "Punishment_8", ModeMgr.Instance.CurrentMode))
            return;
        if (_room is not { } room)
            ReqFindRoom(InputField.Text);
        else if (room.CompetotperNum >= room.CompetotperTotalNum)
            UIPopupTips.ShowLocalized("Create_Room_Tips_10");
        else
        {
            Close();
            Team.EnterRoom(room);
        }
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        InputField.ContentType = ContentType.Integer;
        InputField.OnChanged.Add(_ => ClearAll());
        InputField.OnSubmit.Add(text =>
        {
            if (text != "")
                ReqFindRoom(text);
        });
        ClearAll();
    }

    protected override void OnVisable() => InputField.Focus();

    void ClearAll()
    {
        _room = null;
        ImgRoomNameBG.SetActive(false);
    }

    void Show(TeamBaseInfo room)
    {
        _room = room;
        ImgRoomNameBG.SetActive(true);
        txtName.Content = room.Name;
        txtMamberCount.Content = $"(<color=#4cd942>{room.CompetotperNum}</color>/{room.CompetotperTotalNum})";
    }
}

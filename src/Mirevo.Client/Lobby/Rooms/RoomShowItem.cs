namespace Mirevo.Client.Lobby;

/// <summary>The rules of the player's room at a glance.</summary>
public class RoomShowItem : Component
{
    public ScrollText RoomNameText;
    public Text RoomIdText, RoomTypeText, GameModeText, InvitPermissionText, PasswordText, VisibilityText;

    /// <summary>The password's lock and text.</summary>
    public Node Lock;

    public void Init(TeamOPSetting? settingData)
    {
        if (settingData == null)
            return;
        RoomNameText.SetText(settingData.Name);
        RoomNameText.Focus(true);
        RoomIdText.Content = $"{TeamManager.Instance.TeamId}";
        PasswordText.Content = settingData.Pwd;
        Lock.SetActive(settingData.Pwd != "");
        VisibilityText.Content = Localization.GetText(settingData.Visible ? "Create_Room_Settings_10" : "Create_Room_Settings_11");
        RoomTypeText.Content = Localization.GetText($"Create_Room_Room_Type_{(int)settingData.TeamType}");
        InvitPermissionText.Content = Localization.GetText($"Create_Room_Room_Authority_{settingData.InviteAuthority}");
        GameModeText.Content = ModeOf(settingData) ?? GameModeText.Content;
    }

    /// <returns>Null while the map's name isn't known.</returns>
    protected virtual string? ModeOf(TeamOPSetting setting)
    {
        if (!WorkshopUtility.CheckTeamOPSettingIsWorkshop(setting))
            return CfgDataMgr.Instance.GetModeName(setting.SubMode);
        var map = WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(setting.Workshop.MapId, true);
        return WorkshopUtility.GetSubModeDataById(map, setting.Workshop.SubMapId) is null ? null
            : WorkshopUtility.NameOf(map!, setting.Workshop.SubMapId);
    }
}

/// <summary>In a room for a player's map.</summary>
public class WorkshopRoomShowItem : RoomShowItem
{
    protected override string? ModeOf(TeamOPSetting setting) =>
        WorkshopMgr.Instance.GetLocalWorkshopMapBaseDataById(setting.Workshop.MapId, true) is { Name: { Length: > 0 } name } ? name : null;
}

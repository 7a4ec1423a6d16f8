namespace Mirevo.Client.Lobby;

/// <summary>What is played in a room: the map's picture, its name and its rules.</summary>
[ResourceConfig("UI/Templates/Hall/Workshop/UIWorkshopGameRulePopup")]
public class UIWorkshopGameRulePopup : UIClosableMenu<UIWorkshopGameRulePopup>
{
    public MapRuleView View;

    public static void OpenUI(int mapId, int subMapId)
    {
        ShowPopup();
        if (HasInstance)
            Instance.View.Init(mapId, subMapId);
    }
}

namespace Mirevo.Client.Lobby;

/// <summary>The standing bar of the lobby.</summary>
[ResourceConfig("UI/Templates/Hall/ToolBar/UIToolBar")]
public class UIToolBar : UIMenu<UIToolBar>
{
    [Pending]
    public static void OpenUI(uint type, uint type2, bool showSwitchBtn) { }
}

namespace Mirevo.Client.Lobby;

/// <summary>Nothing but the game itself.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIShareWelcome")]
public class UIShareWelcome : UIAttach
{
}

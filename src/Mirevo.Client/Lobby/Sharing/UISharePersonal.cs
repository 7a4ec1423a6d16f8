namespace Mirevo.Client.Lobby;

/// <summary>How far the player has got.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UISharePersonal")]
public class UISharePersonal : UIAttach
{
    /// <summary>Friends of the first messenger know each other by their faces: there the portrait is larger.</summary>
    public UISharePlayer Chirra, Parlo;

    public override void InitUI(object? arg = null)
    {
        var isParlo = (CHANELTYPE)PlatformBridge.Instance.CurrentChannelId == CHANELTYPE.Parlo;
        Chirra.Node.SetActive(!isParlo);
        Parlo.Node.SetActive(isParlo);
        (isParlo ? Parlo : Chirra).InitPlayerData();
    }
}

namespace Mirevo.Client.Lobby;

/// <summary>Nothing but the game itself.</summary>
[ResourceConfig(resKey)]
public class UIShareWelcome : UIAttach
{
    public const string resKey = "UI/Templates/Hall/Share/UIShareWelcome";

    public override uint param => AttachTab.UIShareWelcome;

    public static UIAttach? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIAttach;
}

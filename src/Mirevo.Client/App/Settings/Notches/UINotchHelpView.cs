namespace Mirevo.Client.App;

/// <summary>Explains the setting for the notch.</summary>
[ResourceConfig(resKey)]
public class UINotchHelpView : UIAttach
{
    public const string resKey = "UI/Templates/Hall/Setting/UINotchHelpView";

    public override uint param => AttachTab.UINotchHelpView;

    public static UINotchHelpView? OpenUI(Node parent) => Create(resKey, true, parent, false) as UINotchHelpView;
}

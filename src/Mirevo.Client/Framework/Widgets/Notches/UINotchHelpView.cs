namespace Mirevo.Client.Framework;

/// <summary>Explains what the distance from the edge is good for.</summary>
[ResourceConfig(resKey)]
public class UINotchHelpView : UIAttach
{
    public const string resKey = "UI/Templates/Hall/Setting/UINotchHelpView";

    public override uint param => AttachTab.UINotchHelpView;

    public static UINotchHelpView? OpenUI(Node parent) => Create(resKey, true, parent, false) as UINotchHelpView;
}

namespace Mirevo.Client.App;

/// <summary>The age rating badge, in regions where it is required.</summary>
public class UIAgeLimitNode : Component
{
    public RectNode TraContent;

    protected override void HookWake() => TraContent.SetActive(SelfPlayerInfo.CheckFuncState(eFunctionSwitchType.Show12plus));
}

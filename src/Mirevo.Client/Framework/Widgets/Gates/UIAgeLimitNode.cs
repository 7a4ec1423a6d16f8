namespace Mirevo.Client.Framework;

/// <summary>The badge that tells for which age the game is meant, where that has to be told.</summary>
public class UIAgeLimitNode : Component
{
    public RectNode TraContent;

    protected override void HookWake() => TraContent.SetActive(SelfPlayerInfo.CheckFuncState(eFunctionSwitchType.Show12plus));
}

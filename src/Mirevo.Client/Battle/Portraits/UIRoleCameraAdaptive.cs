namespace Mirevo.Client.Battle;

/// <summary>Moves figures closer together on screens that are narrower than usual.</summary>
public class UIRoleCameraAdaptive : Component
{
    public Node[] Trans = [];

    protected override void HookStart()
    {
        if (Screen.Width / (float)Screen.Height >= Canvas.DesignWidth / Canvas.DesignHeight)
            return;
        foreach (var node in Trans)
            node.Position = node.Position with { X = node.Position.X * Screen.Width / Canvas.DesignWidth };
    }
}

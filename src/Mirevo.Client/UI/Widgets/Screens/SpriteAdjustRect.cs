namespace Mirevo.Client.UI;

/// <summary>Scales a sprite in the scene to match a control.</summary>
public class SpriteAdjustRect : Component
{
    [Optional] public RectNode? Rect_Target;

    /// <summary>Scale per unit of the control.</summary>
    public float ScaleFactor;

    protected override void HookLateUpdate()
    {
        if (Rect_Target != null)
            Node.LocalScale = new Vector3(Rect_Target.Size * ScaleFactor, 1);
    }
}

namespace Mirevo.Client.Framework;

/// <summary>Scales a sprite of the scene with a control.</summary>
public class SpriteAdjustRect : Component
{
    [Optional] public RectNode? Rect_Target;

    /// <summary>Scale for each unit of the control.</summary>
    public float ScaleFactor;

    protected override void HookLateUpdate()
    {
        if (Rect_Target != null)
            Node.LocalScale = new Vector3(Rect_Target.Size * ScaleFactor, 1);
    }
}

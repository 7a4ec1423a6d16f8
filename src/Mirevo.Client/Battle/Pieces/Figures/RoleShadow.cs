namespace Mirevo.Client.Battle;

/// <summary>A round shadow below something that flies: the higher, the smaller.</summary>
public class RoleShadow : Component
{
    public Node? Target;
    public Vector3 PosOffset = new(0, .1f, 0);
    public float MinScale = .5f, MaxHeight = 2, InitScale = 1;

    protected override void HookLateUpdate()
    {
        if (Target == null)
            return;
        var place = Target.Position;
        Node.Position = PosOffset = PosOffset with { X = place.X, Z = place.Z };
        Node.LocalScale = new Vector3(float.Lerp(InitScale, MinScale, Math.Clamp(place.Y / MaxHeight, 0, 1)));
    }
}

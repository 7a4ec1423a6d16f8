namespace Mirevo.Client.Battle;

/// <summary>Follows a node, such as the hand of a figure.</summary>
public class AttachBonePositionComponent : Component
{
    /// <summary>Every <see cref="AttachFlag"/>.</summary>
    public const int FollowAll = -1;

    public Node? attachTransform;
    public Type type;

    /// <summary>What it follows: any of <see cref="AttachFlag"/>.</summary>
    public int flag;

    /// <summary>In the world.</summary>
    public Vector3 offset;

    public enum Type { WORLD_POSITION_STAY, ATTACH_TO_PARENT }

    [Flags]
    public enum AttachFlag
    {
        POSITION_SHIFT = 1,
        ROTGATE_SHIFT = 2,
        SCALE_SHIFT = 4,
    }
}

/*
 * Holds one node's offsets from its rest: Move and Turn are added up, Size is a factor, so a pose
 * without change has Size 1, not 0.
 */
namespace Mirevo.Engine;

/// <summary>How far a node is from its rest.</summary>
struct NodePose
{
    public Vector3 Move;

    /// <summary>Degrees.</summary>
    public Vector3 Turn;

    public float Size;

    public static readonly NodePose Rest = new() { Size = 1 };

    /// <summary>
    /// Angles mix as plain numbers: halfway from 350 to 10 is 180, not 0.
    /// </summary>
    public static NodePose Mix(in NodePose from, in NodePose to, float share) => new()
    {
        Move = Vector3.Lerp(from.Move, to.Move, share),
        Turn = Vector3.Lerp(from.Turn, to.Turn, share),
        Size = float.Lerp(from.Size, to.Size, share),
    };
}

namespace Mirevo.Engine;

/// <summary>How one value of one node changes in a clip, eased from key to key.</summary>
/// <param name="Target">Name of a node anywhere below the animator, or a path to it; empty is the animator's own node.</param>
/// <param name="Field">For <see cref="Channel.Field"/>: "CanvasGroup.Alpha", "Image.Color.A", "Node.Active".</param>
public sealed record Track(string Target, Channel Channel, (float Time, float Value)[] Keys, string Field = "")
{
    public float At(float time) => EasedKeys.At(Keys, time);
}

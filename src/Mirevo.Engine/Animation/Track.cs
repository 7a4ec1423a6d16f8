namespace Mirevo.Engine;

/// <summary>How one value of one node changes in a clip, eased from key to key.</summary>
/// <param name="Target">Name of a node anywhere below the animator, or a path to it; empty is the animator's own node.</param>
/// <param name="Field">For <see cref="Channel.Field"/>: "CanvasGroup.Alpha", "Image.Color.A", "Node.Active".</param>
public sealed record Track(string Target, Channel Channel, (float Time, float Value)[] Keys, string Field = "")
{
    public float At(float time)
    {
        var keys = Keys;
        var i = 0;
        while (i < keys.Length - 1 && time > keys[i + 1].Time) i++;
        if (i == keys.Length - 1 || time <= keys[i].Time) return keys[i].Value;
        var share = (time - keys[i].Time) / (keys[i + 1].Time - keys[i].Time);
        return float.Lerp(keys[i].Value, keys[i + 1].Value, share * share * (3 - 2 * share));
    }
}

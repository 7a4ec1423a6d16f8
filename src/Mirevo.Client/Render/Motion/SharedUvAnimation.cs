namespace Mirevo.Client.Render;

/// <summary>Lets a texture flow.</summary>
/// <inheritdoc/>
public class SharedUvAnimation : SharedMotion
{
    /// <summary>Widths and heights of the texture per second.</summary>
    public Vector2 Vel;

    protected override Vector4 PlaceAt(double seconds, Vector4 before)
        => before with { Z = (float)(before.Z + Vel.X * seconds), W = (float)(before.W + Vel.Y * seconds) };

    protected override Vector4? PlaceAfter(Vector4 before) => before;
}

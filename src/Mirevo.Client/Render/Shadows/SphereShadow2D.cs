/*
 * Throws the same box outline, but with sort order 1000.
 */
namespace Mirevo.Client.Render;

/// <inheritdoc/>
public class SphereShadow2D : BoxShadow2D
{
    protected override int Order => 1000;
}

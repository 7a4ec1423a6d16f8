/*
 * Gives the box shadow sort order 0, below SphereShadow2D's 1000.
 */
namespace Mirevo.Client.Render;

/// <inheritdoc/>
public class CubeShadow2D : BoxShadow2D
{
    protected override int Order => 0;
}

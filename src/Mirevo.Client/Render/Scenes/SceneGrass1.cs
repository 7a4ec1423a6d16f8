namespace Mirevo.Client.Render;

/// <summary>Blades that bend, for grass that is seen close by.</summary>
/// <inheritdoc/>
public class SceneGrass1 : GrassPatch
{
    protected override int Rows => 3;
}

namespace Mirevo.Client.Render;

/// <summary>Stiff blades, for large meadows.</summary>
/// <inheritdoc/>
public class SceneGrass : GrassPatch
{
    protected override int Rows => 1;
}

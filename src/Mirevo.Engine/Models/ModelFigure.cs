namespace Mirevo.Engine;

/// <summary>A figure that belongs to a scene.</summary>
/// <param name="Direction">Where it looks, in degrees round the upright axis.</param>
sealed record ModelFigure(ModelRecipe Recipe, Vector3 Place, float Direction, float Size);

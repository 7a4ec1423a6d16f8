namespace Mirevo.Engine;

/// <param name="Fade">0 at the lower end of the shape, 1 at the upper one.</param>
/// <param name="Normal">Of its own; none takes the smooth one of all triangles that meet there.</param>
readonly record struct ShapePoint(Vector3 Place, float Fade, Vector3 Normal = default);

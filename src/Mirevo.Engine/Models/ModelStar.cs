namespace Mirevo.Engine;

/// <summary>How a figure looks at a star level.</summary>
/// <param name="Kit">Added to it; "-" for none.</param>
sealed record ModelStar(float Size, string Kit);

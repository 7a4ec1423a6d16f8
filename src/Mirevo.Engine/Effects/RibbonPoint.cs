namespace Mirevo.Engine;

/// <param name="Color">Not multiplied by its alpha.</param>
readonly record struct RibbonPoint(Vector3 Place, float Width, Color Color);

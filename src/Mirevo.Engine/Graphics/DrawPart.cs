namespace Mirevo.Engine;

/// <summary>Which members of a draw list take part.</summary>
enum DrawPart { All, Scenery, AllButScenery, Shadows }

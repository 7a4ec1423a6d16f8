namespace Mirevo.Engine;

/// <summary>Which members of a draw list take part. Figures are solid and move.</summary>
enum DrawPart { All, Scenery, AllButScenery, Shadows, Figures, AllButFigures, AllButCanvases }

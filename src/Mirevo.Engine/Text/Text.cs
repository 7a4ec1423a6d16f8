namespace Mirevo.Engine;

/// <summary>A text on a canvas.</summary>
public class Text : TextGraphic;

namespace Mirevo.Client.Framework;

/// <summary>A rectangle in a single colour.</summary>
public class UISimpleGraphic : Graphic;

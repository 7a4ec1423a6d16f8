namespace Mirevo.Client.UI;

/// <summary>A rectangle in a single colour.</summary>
public class UISimpleGraphic : Graphic;

namespace Mirevo.Client.Framework;

/// <summary>A plain area in one colour.</summary>
public class UISimpleGraphic : Graphic;

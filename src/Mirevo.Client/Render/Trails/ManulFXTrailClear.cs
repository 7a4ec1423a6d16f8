namespace Mirevo.Client.Render;

/// <summary>Only clears when it is asked to.</summary>
public class ManulFXTrailClear : FXTrailClear;

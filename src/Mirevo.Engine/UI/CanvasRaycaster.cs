namespace Mirevo.Engine;

/// <summary>Lets the canvas on its node take pointers. Without one, or with one that is switched off, the canvas only draws.</summary>
public sealed class CanvasRaycaster : Component;

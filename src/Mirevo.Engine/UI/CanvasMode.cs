namespace Mirevo.Engine;

public enum CanvasMode
{
    /// <summary>Fills the view of its camera and is drawn among what that sees.</summary>
    Camera,
    /// <summary>Fills the window, over all cameras.</summary>
    Overlay,
    /// <summary>Keeps its own place and size in the world.</summary>
    World,
}

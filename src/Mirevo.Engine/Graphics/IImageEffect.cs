namespace Mirevo.Engine;

/// <summary>A component on a camera's node that changes what the camera has drawn. Several take their turn in component order.</summary>
public interface IImageEffect
{
    /// <param name="source">What was drawn, with its depth. Valid during the call only.</param>
    /// <param name="destination">Must be filled; null is the window.</param>
    void Render(Target source, Target? destination);
}

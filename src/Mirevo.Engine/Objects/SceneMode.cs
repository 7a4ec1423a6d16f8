namespace Mirevo.Engine;

public enum SceneMode
{
    /// <summary>Ends all scenes that were loaded before.</summary>
    Single,
    Additive,
}

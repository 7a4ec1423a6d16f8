namespace Mirevo.Engine;

/// <summary>How long a container is meant to live.</summary>
public enum Lifetime
{
    /// <summary>Given back by itself after this frame is drawn; disposing it earlier is allowed. Main thread only.</summary>
    Frame,
    /// <summary>Disposed by whoever made it, once the work it serves is done.</summary>
    Job,
    /// <summary>Until it is disposed.</summary>
    Persistent,
}

namespace Mirevo.Engine;

/// <summary>
/// Where parts of the engine take their turn in a frame, in this order; hooks, routines and destructions run between them.
/// </summary>
public enum FrameStep
{
    /// <summary>Window events, touches, messages of the host.</summary>
    Input,
    Pointers,
    Tweens,
    /// <summary>Entities: initialisation and simulation.</summary>
    Simulation,
    Animators,
    /// <summary>Entities, after all late updates.</summary>
    Presentation,
    Layouts,
    Drawing,
    Captures,
    /// <summary>Shows the picture.</summary>
    Swap,
    /// <summary>Gives back what was rented for one frame.</summary>
    Cleaning,
}

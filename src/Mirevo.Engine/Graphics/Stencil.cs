namespace Mirevo.Engine;

/// <summary>What drawing does with the marks that masks leave in a target.</summary>
public enum Stencil
{
    Off,
    /// <summary>Draws only where the mark has exactly the state's level.</summary>
    Inside,
    /// <summary>Where the mark has the level, it becomes one higher: a mask opens.</summary>
    Raise,
    /// <summary>Where the mark has the level, it becomes one lower: the mask is over.</summary>
    Lower,
}

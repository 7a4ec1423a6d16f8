namespace Mirevo.Engine;

/// <summary>What a track moves. Angles are degrees and, like positions, add to the resting node; sizes multiply it.</summary>
public enum Channel
{
    PositionX, PositionY, PositionZ,
    AngleX, AngleY, AngleZ,
    Size,
    /// <summary>Some other number of the node or one of its components, named by the track.</summary>
    Field,
}

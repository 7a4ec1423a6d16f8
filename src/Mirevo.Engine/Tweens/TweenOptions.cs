namespace Mirevo.Engine;

/// <summary>What a tween does when a round is over and another one follows. Authored data holds the numbers.</summary>
public enum LoopKind
{
    Restart,
    /// <summary>Every second round goes backwards.</summary>
    Yoyo,
    /// <summary>Each round goes on from where the last one ended.</summary>
    Incremental,
}

/// <summary>How a node turns to angles in degrees. Authored data holds the numbers.</summary>
public enum TurnKind
{
    /// <summary>To these local angles, the shortest way.</summary>
    Shortest,
    /// <summary>From its local angles to these as they stand, full turns included.</summary>
    Full,
    /// <summary>By so much about the axes of the world.</summary>
    WorldAdd,
    /// <summary>By so much about its own axes.</summary>
    LocalAdd,
}

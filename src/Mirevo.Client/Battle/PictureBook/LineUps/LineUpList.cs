namespace Mirevo.Client.Battle;

/// <summary>Where line-ups come from.</summary>
public enum LineUpList
{
    /// <summary>Recommended by the game.</summary>
    Official,

    /// <summary>The best winners of the week.</summary>
    Week,

    /// <summary>The latest winners.</summary>
    Latest,

    /// <summary>Marked by the player.</summary>
    Collected,

    /// <summary>Played by the player.</summary>
    History,
}

namespace Mirevo.Client.Economy;

/// <summary>How the player sees what was in a chest, by the number in the item table.</summary>
public enum ChestOpening
{
    /// <summary>A picture of the chest opens, then everything is listed.</summary>
    Picture = 0,

    /// <summary>The chest opens on the stage, and shows one thing after the other.</summary>
    Stage = 1,

    /// <summary>The same, with brighter sounds.</summary>
    PreciousStage = 2,

    /// <summary>Everything is listed at once. These chests hold skins.</summary>
    List = 3,
}

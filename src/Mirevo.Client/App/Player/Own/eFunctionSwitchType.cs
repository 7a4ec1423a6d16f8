namespace Mirevo.Client.App;

/// <summary>What an edition may ask of its players.</summary>
public enum eFunctionSwitchType
{
    /// <summary>Shows from which age the game is meant for.</summary>
    Show12plus = 0,
    AgeLimit = 1,
    /// <summary>A form about the player.</summary>
    Info = 2,
    /// <summary>Games a day, by age.</summary>
    GameRoundLimit = 3,
}

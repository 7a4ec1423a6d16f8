namespace Mirevo.Client.App;

/// <summary>Age rules that an edition can switch on.</summary>
public enum eFunctionSwitchType
{
    /// <summary>Shows the age rating.</summary>
    Show12plus = 0,
    AgeLimit = 1,
    /// <summary>A form about the player.</summary>
    Info = 2,
    /// <summary>Games a day, by age.</summary>
    GameRoundLimit = 3,
}

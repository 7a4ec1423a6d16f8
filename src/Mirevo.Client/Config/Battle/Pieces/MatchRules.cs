namespace Mirevo.Client.Config;

/// <summary>The match in the battle core. It may deal pieces other races, classes and prices than the tables say.</summary>
static class MatchRules
{
    /// <summary>Set by the match as long as it is there. An empty handle otherwise.</summary>
    public static IClientCallback Core { get; set; }

    /// <summary>The whole match as the battle core knows it. An empty handle if there is no match.</summary>
    public static game Game => Core.swigCPtr != 0 ? Core.GetGameData() : default;
}

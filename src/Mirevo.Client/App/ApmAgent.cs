namespace Mirevo.Client.App;

/// <summary>Watches how the game runs, for the publishing platform's edition.</summary>
public static class ApmAgent
{
    [Pending]
    public static void UpdateNetLatency(int milliseconds) { }

    [Pending]
    public static void Start(string id) { }

    /// <summary>A step of a longer way was reached.</summary>
    [Pending]
    public static void PostStep(string category, int stepId, string name, string detail) { }

    [Pending]
    public static void SetOpenId(string openId) { }
}

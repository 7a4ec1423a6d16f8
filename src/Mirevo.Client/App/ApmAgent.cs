namespace Mirevo.Client.App;

/// <summary>Watches how the game runs, for the publishing platform's edition.</summary>
public static class ApmAgent
{
    [Pending]
    public static void UpdateNetLatency(int milliseconds) { }

    [Pending]
    public static void SetOpenId(string openId) { }
}

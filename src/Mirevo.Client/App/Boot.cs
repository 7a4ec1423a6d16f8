namespace Mirevo.Client.App;

/// <summary>The root of the client.</summary>
public static class Boot
{
    /// <summary>Seconds of real time at which the program was started or last woke up.</summary>
    [Pending]
    public static double LastResumeTime => 0;

    /// <summary>Changes the top-level state: login, online, logout.</summary>
    [Pending]
    public static void EnterState(string stateName, object? arg = null) { }
}

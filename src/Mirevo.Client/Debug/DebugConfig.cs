namespace Mirevo.Client.Debug;

/// <summary>What a tester's configuration file overrides.</summary>
public static class DebugConfig
{
    [Pending]
    public static bool IsDebugMode => false;

    /// <summary>Replaces the version of the program; null when the file names none.</summary>
    [Pending]
    public static string? AppVersion => null;

    /// <summary>Stands in for the id of this device; null when the file names none.</summary>
    [Pending]
    public static string? DeviceId => null;
}

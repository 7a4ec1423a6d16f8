namespace Mirevo.Client.App;

public enum AntiAddictionType
{
    None = 0,
    Remind = 1,
    /// <summary>Logs the player out.</summary>
    Ban = 2,
}

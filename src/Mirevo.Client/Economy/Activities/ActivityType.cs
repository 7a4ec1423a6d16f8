namespace Mirevo.Client.Economy;

/// <summary>Activity types used by the lobby.</summary>
public static class ActivityType
{
    public const int SharingCode = 7;
    public const int LoginBindHXPlayer = 35;
    public const int SignIn = 36;
    public const int SetName = 37;
    public const int Match = 38;
    public const int Punishment = 39;
}

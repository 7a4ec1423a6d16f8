namespace Mirevo.Client.Lobby;

/// <summary>Ways to become stronger.</summary>
[Pending]
public class UIHallPromote : PendingMenu<UIHallPromote>
{
    /// <summary>Counts which way was taken.</summary>
    public static void SendPromoteQuorrInfoStep2(List<string> choice) { }
}

namespace Mirevo.Client.Lobby;

/// <summary>Suggests ways to get stronger.</summary>
[Pending]
public class UIHallPromote : PendingMenu<UIHallPromote>
{
    /// <summary>Reports which suggestion was chosen.</summary>
    public static void SendPromoteQuorrInfoStep2(List<string> choice) { }
}

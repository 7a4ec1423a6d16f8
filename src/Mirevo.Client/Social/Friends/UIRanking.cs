namespace Mirevo.Client.Social;

[Pending]
public class UIRanking : PendingMenu<UIRanking>
{
    /// <summary>The boards. The name is the one that others know.</summary>
    public static void OpneUI(object? arg) => PendingWindow.Tell();
}

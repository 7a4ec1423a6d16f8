namespace Mirevo.Client.App;

/// <summary>Looks for a player of the publisher's platform.</summary>
[Pending]
public class UILoginBindHXFind : PendingMenu<UILoginBindHXFind>
{
    public static void OpenUI2(object? arg) => PendingWindow.Tell();
}

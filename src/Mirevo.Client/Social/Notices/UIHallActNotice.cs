namespace Mirevo.Client.Social;

[Pending]
[Until(Stay.Screen)]
public class UIHallActNotice : PendingMenu<UIHallActNotice>
{
    /// <summary>Opens only if there is something to show.</summary>
    [Pending]
    public static void OpenUI2(object? arg = null) { }

    /// <summary>Already shown since the login.</summary>
    public static bool LoginShowed { get; set; }
}

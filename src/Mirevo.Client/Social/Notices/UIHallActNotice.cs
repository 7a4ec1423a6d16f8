namespace Mirevo.Client.Social;

[Pending]
public class UIHallActNotice : PendingMenu<UIHallActNotice>
{
    /// <summary>Opens only when there is something to show.</summary>
    [Pending]
    public static void OpenUI2(object? arg = null) { }

    /// <summary>Once for each login.</summary>
    public static bool LoginShowed { get; set; }
}

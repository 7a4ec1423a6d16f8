namespace Mirevo.Client.Social;

[Pending]
public class UIHallActNotice : PendingMenu<UIHallActNotice>
{
    /// <summary>Once for each login.</summary>
    public static bool LoginShowed { get; set; }
}

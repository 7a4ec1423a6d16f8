namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Screen)]
public class UIHallLuckyBag : PendingMenu<UIHallLuckyBag>
{
    /// <summary>Opens only if there is something to show.</summary>
    [Pending]
    public static new void OpenUI(object? arg = null) { }

    /// <summary>Offers the bag for the first level next time.</summary>
    [Pending]
    public static void PromoteFirstLevel() { }

    /// <summary>Offers the bag for the first purchase next time.</summary>
    [Pending]
    public static void PromoteFirstPay() { }

    /// <summary>When bags are given away, in seconds of the server.</summary>
    public static ulong BeginTime;
    public static ulong EndTime;
}

namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Screen)]
public class UIHallLuckyBag : PendingMenu<UIHallLuckyBag>
{
    /// <summary>Opens only if there is something to show.</summary>
    [Pending]
    public static new void OpenUI(object? arg = null) { }

    /// <summary>The player has earned a bag to give away, which waits to be offered.</summary>
    public static bool IsNeedPromoteLuckyBag;

    /// <summary>What it was earned for.</summary>
    public static eVornScene arkScene;

    public static void Promote(eVornScene scene) => (IsNeedPromoteLuckyBag, arkScene) = (true, scene);

    /// <summary>Offers the bag for the first purchase next time.</summary>
    [Pending]
    public static void PromoteFirstPay() { }

    /// <summary>When bags are given away, in seconds of the server.</summary>
    public static ulong BeginTime;
    public static ulong EndTime;
}

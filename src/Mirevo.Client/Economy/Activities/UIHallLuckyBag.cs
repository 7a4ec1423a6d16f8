namespace Mirevo.Client.Economy;

[Pending]
public class UIHallLuckyBag : PendingMenu<UIHallLuckyBag>
{
    /// <summary>When bags are given away, in seconds of the server.</summary>
    public static ulong BeginTime;
    public static ulong EndTime;
}

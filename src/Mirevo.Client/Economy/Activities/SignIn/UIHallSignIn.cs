namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Screen)]
public class UIHallSignIn : PendingMenu<UIHallSignIn>
{
    /// <summary>Opens only if there is something to show.</summary>
    [Pending]
    public static void OpenUI2(object? arg = null) { }
}

namespace Mirevo.Client.Economy;

/// <summary>Currency flies to its counter.</summary>
public class UIPopupAwardFly : PendingMenu<UIPopupAwardFly>
{
    /// <summary>Each currency flies to its own counter.</summary>
    [Pending]
    public static void ShowAwards(IList<Award> awards) { }
}

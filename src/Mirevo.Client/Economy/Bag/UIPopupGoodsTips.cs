namespace Mirevo.Client.Economy;

/// <summary>Describes an item.</summary>
[Pending]
public class UIPopupGoodsTips : PendingMenu<UIPopupGoodsTips>
{
    public static void Hide() { }
}

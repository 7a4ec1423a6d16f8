namespace Mirevo.Client.Economy;

/// <summary>Tells what an item is.</summary>
[Pending]
public class UIPopupGoodsTips : PendingMenu<UIPopupGoodsTips>
{
    public static void Hide() { }
}

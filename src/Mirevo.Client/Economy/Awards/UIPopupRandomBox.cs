namespace Mirevo.Client.Economy;

/// <summary>A chest opens as a picture.</summary>
public class UIPopupRandomBox : PendingMenu<UIPopupRandomBox>
{
    [Pending]
    public static void OpneUI(GoodsDataBox? box) { }
}

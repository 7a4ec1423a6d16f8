namespace Mirevo.Client.Economy;

/// <summary>Tells what a trial card has lent.</summary>
public class UIPopupUseExp : PendingMenu<UIPopupUseExp>
{
    [Pending]
    public static void OpenUI(GoodsData lent) { }

    /// <param name="answer">For a series of skins.</param>
    [Pending]
    public static void OpenUI(CSRspUseExperienceCard answer) { }
}

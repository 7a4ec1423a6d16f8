namespace Mirevo.Client.Economy;

/// <summary>Reminds the player that the battle pass ends.</summary>
[Pending]
public class UIPopupPassportEnd : PendingMenu<UIPopupPassportEnd>
{
    /// <summary>Once a day.</summary>
    [Pending]
    public static void ShowPassportEnd() { }
}

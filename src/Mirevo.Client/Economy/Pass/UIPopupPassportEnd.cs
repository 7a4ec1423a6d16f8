namespace Mirevo.Client.Economy;

/// <summary>Reminds the player that the battle pass is about to end.</summary>
[Pending]
public class UIPopupPassportEnd : PendingMenu<UIPopupPassportEnd>
{
    /// <summary>Shown once per day.</summary>
    [Pending]
    public static void ShowPassportEnd() { }
}

namespace Mirevo.Client.Economy;

[Pending]
public class UIHallMall : PendingMenu<UIHallMall>
{
    public static bool IsOpen => true;

    /// <summary>Puts the window where its way in begins.</summary>
    public static void SetFadeInAnimationState(bool first) { }
}

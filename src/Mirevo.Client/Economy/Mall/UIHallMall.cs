namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Page)]
public class UIHallMall : PendingMenu<UIHallMall>
{
    public static bool IsOpen => true;

    /// <summary>Moves the window to the start of its opening animation.</summary>
    public static void SetFadeInAnimationState(bool first) { }
}

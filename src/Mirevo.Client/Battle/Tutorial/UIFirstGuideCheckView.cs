namespace Mirevo.Client.Battle;

/// <summary>Asks new players whether they want to start with the tutorial.</summary>
[Pending]
[Until(Stay.Screen)]
public class UIFirstGuideCheckView : PendingMenu<UIFirstGuideCheckView>
{
    public enum ViewType { EnterGuide = 1, HallTip = 2 }

    public static void FreshView(ViewType type) => PendingWindow.Tell();

    public static void CloseView() { }
}

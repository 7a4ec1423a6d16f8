namespace Mirevo.Client.UI;

/// <summary>Marks a scroll view. Uses the view's own limits.</summary>
public class UIScrollLimitMove : Component
{
    public ScrollView? ScrollView { get; private set; }

    protected override void HookWake() => ScrollView = Get<ScrollView>();
}

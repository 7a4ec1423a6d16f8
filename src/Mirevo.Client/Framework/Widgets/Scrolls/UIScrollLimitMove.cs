namespace Mirevo.Client.Framework;

/// <summary>Marks a scroll view. Its limits are those of the view.</summary>
public class UIScrollLimitMove : Component
{
    public ScrollView? ScrollView { get; private set; }

    protected override void HookWake() => ScrollView = Get<ScrollView>();
}

namespace Mirevo.Client.UI;

/// <summary>Scrolls a list to a position. A new call replaces the running one.</summary>
public class UITweenScrollRect : Component
{
    Tween _tweener;

    /// <param name="time">In seconds.</param>
    /// <param name="callback">Not called if another call replaces this one.</param>
    public static UITweenScrollRect? Begin(ScrollView? scrollRect, Vector2 normalizedPosition, float time, Action? callback = null)
    {
        if (scrollRect == null)
            return null;
        var scroller = scrollRect.Node.GetOrAdd<UITweenScrollRect>();
        if (scroller._tweener.IsAlive)
            scroller._tweener.ChangeEnd(normalizedPosition, time);
        else
            scroller._tweener = Tween.Scroll(scrollRect, normalizedPosition, time).SetKeep();
        scroller._tweener.OnComplete(callback);
        return scroller;
    }

    public static void Stop(ScrollView? scrollRect)
    {
        if (scrollRect != null)
            scrollRect.Get<UITweenScrollRect>()?._tweener.Pause();
    }

    protected override void HookDisable() => _tweener.Pause();

    protected override void HookDestroy() => _tweener.Kill();
}

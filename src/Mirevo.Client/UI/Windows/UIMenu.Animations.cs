namespace Mirevo.Client.UI;

public abstract partial class UIMenu<T>
{
    UIAnimationProxy? _animationProxy;

    /// <summary>Null if the window has no <see cref="UILink"/>, which is logged.</summary>
    protected UIAnimationProxy? animationProxy
    {
        get
        {
            if (_animationProxy is null && Get<UILink>() is { } link)
                _animationProxy = new UIAnimationProxy(link);
            if (_animationProxy is null)
                Log.Error($"Window {typeof(T).Name} has no UILink");
            return _animationProxy;
        }
    }

    /// <summary>Plays states of one of the window's triggers.</summary>
    /// <param name="callback">Called once when all have finished. Immediately, if nothing moves.</param>
    public virtual void TriggerTweenAni(string triggerName, string[] states, Action? callback) =>
        Animate(callback, proxy => proxy.AddTweenTrigger(triggerName, states));

    /// <inheritdoc cref="TriggerTweenAni(string, string[], Action?)"/>
    public virtual void TriggerTweenAni(string triggerName, string state, Action? callback) =>
        Animate(callback, proxy => proxy.AddTweenTrigger(triggerName, state));

    /// <summary>Sets the callback for states that are added one by one afterwards.</summary>
    public virtual void SetTweenAniCallback(Action? callback) => animationProxy?.SetCalback(callback);

    /// <summary>Plays a state for other targets than the template's.</summary>
    public void SetTweenAniTarget(string triggerName, string state, Node?[] targets)
    {
        if (animationProxy is not { } proxy)
            return;
        proxy.AddTweenTrigger(triggerName, state, targets);
        proxy.Start();
    }

    /// <summary>Game states wait until windows have opened or closed. A window destroyed during that counts as closed.</summary>
    protected override void AfterTemplateDestroy()
    {
        base.AfterTemplateDestroy();
        _animationProxy?.End();
    }

    /// <summary>Always calls the callback, even if the window has no tweens.</summary>
    void Animate(Action? callback, Action<UIAnimationProxy> add)
    {
        if (animationProxy is not { } proxy)
        {
            callback?.Invoke();
            return;
        }
        proxy.SetCalback(callback);
        add(proxy);
        proxy.Start();
    }
}

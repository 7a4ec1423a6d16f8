namespace Mirevo.Client.UI;

/// <summary>
/// Base of animations that can be added to any node with a single call. Starts in the node's next frame; if called several times in one
/// frame, the last call is used.
/// </summary>
public abstract class SelfTween : Component
{
    /// <summary>In seconds.</summary>
    public float duration, delay;

    public LoopKind loopType = LoopKind.Yoyo;

    /// <summary>Plays once instead of looping forever.</summary>
    public bool playOnce;

    /// <summary>Allows <see cref="Pause"/> to be resumed. Otherwise it ends the tween.</summary>
    public bool isPush;

    [Optional] public Curve? curve;

    /// <summary>Called at the end. Never called for endless tweens.</summary>
    public Action? action;

    Tween _tweener;

    protected bool IsUnderWay => _tweener.IsAlive;

    public void Pause()
    {
        if (!_tweener.IsAlive)
            return;
        if (isPush)
        {
            _tweener.Pause();
            return;
        }
        OnBroken();
        _tweener.Kill();
    }

    /// <summary>Starts again from the beginning, including the delay.</summary>
    public void ReStart() => _tweener.Restart();

    protected override void HookStart()
    {
        if (_tweener.IsAlive)
            return;
        _tweener = Begin().OnComplete(action).SetTarget(this);
        if (curve is not null)
            _tweener.SetEase(curve);
        if (!playOnce)
            _tweener.SetLoops(-1, loopType);
        if (delay > 0)
            _tweener.SetDelay(delay);
    }

    protected override void HookDestroy()
    {
        Pause();
        _tweener.Kill();
    }

    /// <returns>An empty tween if there is nothing to move.</returns>
    protected abstract Tween Begin();

    /// <summary>Called if the tween is stopped before its end.</summary>
    protected virtual void OnBroken() { }

    /// <summary>Replaces an earlier tween of this kind on the node.</summary>
    protected static T Put<T>(Node node, float duration, float delay, LoopKind loopType, bool playOnce, bool isPush,
        Curve? curve, Action? action)
        where T : SelfTween, new()
    {
        node.Get<T>()?.Destroy();
        var tween = node.Add<T>();
        (tween.duration, tween.delay, tween.loopType) = (duration, delay, loopType);
        (tween.playOnce, tween.isPush, tween.curve, tween.action) = (playOnce, isPush, curve, action);
        return tween;
    }
}

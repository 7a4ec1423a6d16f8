namespace Mirevo.Client.Framework;

/// <summary>Hides objects when the movement that they belong to is over.</summary>
public class AnimatorAutoDisable : Component
{
    /// <summary>In lengths of the movement.</summary>
    const float Over = 1.2f;

    public List<Node?> AutoDisableObjs = [];

    /// <summary>Seconds that they remain after it.</summary>
    [Authored] float _delayTime = .2f;

    Animator? _animator;
    float _curTime;

    protected override void HookWake() => _animator = Get<Animator>();

    protected override void HookLateUpdate()
    {
        if (AutoDisableObjs.Count == 0)
            return;
        if (_animator is not { Enabled: true })
        {
            Hide();
            return;
        }
        if (_animator.Present is { Loops: true } or { Time: <= Over } || _animator.IsFading)
            return;
        _curTime += Time.Delta;
        if (_curTime > _delayTime)
            Hide();
    }

    void Hide()
    {
        (_curTime, Enabled) = (0, false);
        foreach (var shown in AutoDisableObjs)
            if (shown != null)
                shown.SetActive(false);
    }
}

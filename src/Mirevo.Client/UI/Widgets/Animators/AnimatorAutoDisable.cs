namespace Mirevo.Client.UI;

/// <summary>Hides objects after their animation has finished.</summary>
public class AnimatorAutoDisable : Component
{
    /// <summary>Relative to the length of the animation.</summary>
    const float Over = 1.2f;

    public List<Node?> AutoDisableObjs = [];

    /// <summary>Seconds to keep them visible after the animation.</summary>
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

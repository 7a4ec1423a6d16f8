/*
 * Starts several tweens at once and reports one common end to the caller. DefTweenTrigger asks
 * CheckTrigger or CheckTriggerFlip whether the group answers a state, then calls Play or Flip.
 * Flip reverses the tweens kept by an earlier Play, so Play has to come first. The tweens share
 * the targets and timing in globalParams, except where one overrides them.
 */
namespace Mirevo.Client.UI;

/// <summary>Tweens that are played together for a state.</summary>
[Authored]
public class DefTweenGroup
{
    public DefTweenTriggerState state = new();
    public DefTweenGlobalParams globalParams = new();

    /// <summary>The last one also has to finish last, because the group ends with it.</summary>
    public DefTween[] tweens = [];

    /// <summary>Plays backwards in a second state.</summary>
    public bool canFlip;

    public DefTweenTriggerState flip = new();
    /// <summary>
    /// A disabled group still answers its state, but only calls the callback.
    /// </summary>
    public bool enable = true;

    /// <summary>
    /// True until the first Play that has tweens to start. CheckTrigger depends on it.
    /// </summary>
    bool _firstDoFlag = true;

    /// <param name="callback">Called once. Immediately, if nothing moves.</param>
    public void Play(Action? callback)
    {
        DefTween? last = null;
        if (enable && tweens.Length > 0)
        {
            _firstDoFlag = false;
            // Only one tween may carry the callback, or it would be called several times. Endless
            // tweens are passed over because they never complete: with a fade of 0.3 s followed by
            // an endless rotation, the fade gets it.
            foreach (var tween in tweens)
                if (tween.Play(globalParams) && tween is { Life: > 0, IsEndless: false })
                    last = tween;
        }
        if (last is not null)
            last.Callback = callback;
        else
            callback?.Invoke();
    }

    /// <inheritdoc cref="Play"/>
    public void Flip(Action? callback = null)
    {
        // A tween that was never played returns false, so if none was, the callback comes at once.
        DefTween? last = null;
        if (enable)
            foreach (var tween in tweens)
                if (tween.Flip() && tween.Life > 0)
                    last = tween;
        if (last is not null)
            last.Callback = callback;
        else
            callback?.Invoke();
    }

    public void Reset(bool clearOriginal) => Array.ForEach(tweens, tween => tween.Reset(clearOriginal));

    public void Pause() => Array.ForEach(tweens, static tween => tween.Pause());

    public void Resume() => Array.ForEach(tweens, static tween => tween.Resume());

    public void Dispose() => Array.ForEach(tweens, static tween => tween.Dispose());

    public void Kill(bool complete, bool clearOriginal) => Array.ForEach(tweens, tween => tween.Kill(complete, clearOriginal));

    /// <summary>Running tweens jump to their end.</summary>
    public void ResetTargets(Node?[] targets)
    {
        globalParams.targets = targets;
        // Forgetting the original values makes the next Play record those of the new targets. A
        // template records nothing, and its running tweens are left to finish on the earlier
        // targets.
        if (!globalParams.runAsTemplate)
            Kill(complete: true, clearOriginal: true);
    }

    /// <param name="tweener">Class name of the tween.</param>
    public void ResetTargets(string tweener, Node?[] targets) => Find(tweener)?.ResetTargets(targets);

    public void ResetBaseParams(int index) => globalParams.baseParamsIndex = index;

    /// <param name="tweener">Class name. Empty for all.</param>
    public void ResetBaseParams(string? tweener, int index)
    {
        // The index matters only to tweens that use their own list of timings, and has to lie
        // within that list at the next Play.
        if (string.IsNullOrEmpty(tweener))
            Array.ForEach(tweens, tween => tween.ParamsIndex = index);
        else if (Find(tweener) is { } tween)
            tween.ParamsIndex = index;
    }

    /// <summary>
    /// The switch is evaluated before the comparison. OnStartEnable thus answers "OnStart" until
    /// the group has first played and "OnEnable" from then on.
    /// </summary>
    public bool CheckTrigger(string state) => state == this.state.TriggerState switch
    {
        nameof(eDefTweenState.OnWakeEnable) => _firstDoFlag ? nameof(eDefTweenState.OnWake) : nameof(eDefTweenState.OnEnable),
        nameof(eDefTweenState.OnStartEnable) => _firstDoFlag ? nameof(eDefTweenState.OnStart) : nameof(eDefTweenState.OnEnable),
        var own => own,
    };

    public bool CheckTriggerFlip(string state) => canFlip && flip.TriggerState == state;

    /// <summary>
    /// Finds the first tween of exactly this class; a second one of the same class can't be reached
    /// by name.
    /// </summary>
    DefTween? Find(string tweener) => Array.Find(tweens, tween => tween.TweenName == tweener);
}

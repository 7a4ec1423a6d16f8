namespace Mirevo.Client.UI;

/// <summary>
/// An animation defined in a template, for one property of any number of items. Finished ones are kept, so that they can be played
/// backwards.
/// </summary>
[Authored]
public abstract class DefTween
{
    /// <summary>Uses its own targets instead of the group's.</summary>
    public bool overrideTarget;

    public bool targetIsChild;
    public Node?[] targets = [null];

    /// <summary>Uses its own timing instead of the group's.</summary>
    public bool overrideParams;

    public bool baseParamsMulti;
    public DefTweenCustomParams baseParams = new();
    public DefTweenCustomParams[] baseParamsList = [];
    public bool loop;

    /// <summary>In a loop, the delay comes before each round instead of after it.</summary>
    public bool delayIsPre = true;

    /// <summary>−1 repeats forever.</summary>
    public int loopCount = -1;

    public LoopKind loopType = LoopKind.Yoyo;

    readonly List<Tween> _tweens = [];
    bool _backup;

    /// <summary>Seconds from the start to the end of the last item.</summary>
    public float Life { get; private set; }

    /// <summary>Endless tweens never call <see cref="Callback"/>.</summary>
    public bool IsEndless => loop && loopCount < 0;

    /// <summary>Index of the timing it uses from its own list.</summary>
    public int ParamsIndex { get; set; }

    public string TweenName => GetType().Name;

    /// <summary>Called once when the last item has finished, forwards or backwards.</summary>
    public Action? Callback
    {
        set
        {
            if (_tweens.Count > 0)
                _tweens[^1].OnComplete(value);
        }
    }

    protected DefTweenCustomParams Timing { get; private set; } = new();

    /// <returns>Whether anything moves.</returns>
    public bool Play(DefTweenGlobalParams globalParams)
    {
        var isTemplate = globalParams.runAsTemplate;
        if (isTemplate)
            _tweens.Clear();
        else
            ForgetOld();
        Timing = !overrideParams ? globalParams.BaseParams : baseParamsMulti ? baseParamsList[ParamsIndex] : baseParams;
        var items = overrideTarget ? ItemsOf(targets, targetIsChild) : ItemsOf(globalParams.targets, globalParams.targetIsChild);
        if (!isTemplate)
            Record(items);
        var index = 0;
        foreach (var item in items)
            if (item != null && (!Timing.skipInvisible || item.ActiveInTree))
                Hold(CreateItemTween(item), item, index++, isTemplate);
        return _tweens.Count > 0;
    }

    /// <summary>Plays everything backwards.</summary>
    /// <returns>False if there is nothing to play backwards.</returns>
    public bool Flip()
    {
        if (_tweens.Count == 0)
            Log.Error($"不能翻转播放！！ {TweenName} has not been played yet");
        foreach (var tween in _tweens)
            tween.PlayBackwards();
        return _tweens.Count > 0;
    }

    public void Pause() => _tweens.ForEach(static tween => tween.Pause());

    public void Resume() => _tweens.ForEach(static tween => tween.Play());

    /// <param name="complete">Jumps to the end first and calls the callbacks.</param>
    /// <param name="clearOriginal">Forgets the original values of the targets.</param>
    public void Kill(bool complete, bool clearOriginal)
    {
        var ended = _tweens.ToArray();
        _tweens.Clear(); // callbacks may play it again
        foreach (var tween in ended)
            tween.Kill(complete);
        if (clearOriginal && !overrideTarget)
            UnRecord();
    }

    /// <summary>Restores the values from before the first play.</summary>
    public void Reset(bool clearOriginalDatas)
    {
        Kill(complete: true, clearOriginal: false);
        Recover();
        if (clearOriginalDatas)
            UnRecord();
    }

    /// <summary>Only used if the tween has its own targets.</summary>
    public void ResetTargets(Node?[] targets)
    {
        Reset(clearOriginalDatas: true);
        this.targets = targets;
    }

    public void Dispose()
    {
        Kill(complete: true, clearOriginal: false);
        UnRecord();
        targets = [];
    }

    /// <summary>Sets the item to its start value and starts the tween.</summary>
    /// <returns>An empty tween if the item doesn't have the property.</returns>
    protected abstract Tween CreateItemTween(Node item);

    protected abstract void RecordItem(Node item);

    protected abstract void Recover();

    protected virtual void UnRecord() => _backup = false;

    void Record(IEnumerable<Node?> items)
    {
        if (_backup)
            return;
        _backup = true;
        foreach (var item in items)
            if (item != null)
                RecordItem(item);
    }

    IReadOnlyList<Node?> ItemsOf(Node?[] targets, bool children)
    {
        if (!children)
            return targets;
        var items = new List<Node?>();
        foreach (var target in targets)
            if (target != null && (!Timing.skipInvisible || target.ActiveInTree))
                items.AddRange(target.Children);
        return items;
    }

    void Hold(Tween tween, Node item, int index, bool isTemplate)
    {
        if (!tween.IsAlive)
            return;
        var wait = Timing.delay + Math.Max(0, Timing.delayInterval) * index;
        if (Timing.ease == Ease.Unset && Timing.curve is { } curve)
            tween.SetEase(curve);
        else if (Timing.ease != Ease.Linear)
            tween.SetEase(Timing.ease);
        if (!loop)
            tween.SetDelay(wait);
        else
            tween = (wait <= 0
                ? tween : delayIsPre ? Tween.Sequence().AppendWait(wait).Append(tween) : Tween.Sequence().Append(tween).AppendWait(wait))
                .SetLoops(loopCount, loopType);
        Life = wait + Timing.duration;
        if (!isTemplate)
            tween.SetKeep().SetTarget(item);
        _tweens.Add(tween);
    }

    /// <summary>Removes finished and broken tweens, so they don't pile up.</summary>
    void ForgetOld()
    {
        for (var i = _tweens.Count - 1; i >= 0; i--)
            if (!_tweens[i].IsRunning || IsEndless)
            {
                _tweens[i].Kill();
                _tweens.RemoveAt(i);
            }
    }
}

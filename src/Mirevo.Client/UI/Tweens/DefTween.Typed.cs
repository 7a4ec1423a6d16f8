namespace Mirevo.Client.UI;

/// <summary>Animates one value of each item, and remembers the original values.</summary>
public abstract class DefTween<TPart, TValue> : DefTween where TPart : EngineObject where TValue : struct
{
    readonly Dictionary<TPart, TValue> _originalDatas = [];

    /// <summary>Returns the part of an item that has the value.</summary>
    protected abstract TPart? PartOf(Node item);

    protected abstract TValue Read(TPart part);

    protected abstract void Write(TPart part, TValue value);

    protected override void RecordItem(Node item)
    {
        if (PartOf(item) is { } part)
            _originalDatas[part] = Read(part);
    }

    protected override void Recover()
    {
        foreach (var (part, value) in _originalDatas)
            if (!part.IsDestroyed)
                Write(part, value);
    }

    protected override void UnRecord()
    {
        base.UnRecord();
        _originalDatas.Clear();
    }

    protected override Tween CreateItemTween(Node item)
    {
        if (PartOf(item) is { } part)
            return CreateTween(part);
        Log.Error($"{TweenName} can't move '{item.Name}': it has no {typeof(TPart).Name}");
        return default;
    }

    protected abstract Tween CreateTween(TPart part);

    /// <param name="adjust">Converts a value from the template for this item, based on its current value.</param>
    protected Tween CreateTween(TPart part, DefTweenParams<TValue> way, Func<TValue, TValue, TValue> adjust,
        Func<TPart, TValue, float, Tween> start)
    {
        var now = Read(part);
        var end = way.toSelfValue ? now : adjust(now, way.to);
        if (!way.fromSelfValue)
            Write(part, adjust(now, way.from));
        return start(part, end, Timing.duration);
    }
}

namespace Mirevo.Engine;

/// <summary>
/// The touches of a frame. Each begin and each end gets a frame of its own: a quick click would otherwise be over before anyone saw it.
/// </summary>
sealed class TouchList
{
    readonly List<Touch> _touches = [];

    public List<Touch> All => _touches;

    public void BeginFrame()
    {
        _touches.RemoveAll(static touch => touch.Phase == TouchPhase.Ended);
        for (var i = 0; i < _touches.Count; i++)
            _touches[i] = _touches[i] with { Phase = TouchPhase.Still, Delta = default };
    }

    /// <summary>False when this news must wait for the next frame.</summary>
    public bool TryTake(Touch news)
    {
        var index = _touches.FindIndex(touch => touch.Id == news.Id);
        if (index < 0)
        {
            if (news.Phase == TouchPhase.Began)
                _touches.Add(news);
            return true;
        }
        var known = _touches[index];
        news = news with { Delta = known.Delta + news.Position - known.Position };
        if (news.Phase == TouchPhase.Moved)
        {
            if (known.IsDown)
                _touches[index] = news with { Phase = known.Phase == TouchPhase.Began ? known.Phase : TouchPhase.Moved };
            return true;
        }
        if (known.Phase is TouchPhase.Began or TouchPhase.Ended)
            return false;
        _touches[index] = news;
        return true;
    }
}

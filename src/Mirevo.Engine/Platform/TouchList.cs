namespace Mirevo.Engine;

/// <summary>
/// The touches of a frame. Each begin and each end gets a frame of its own: a quick click would otherwise be over before anyone saw it.
/// </summary>
sealed class TouchList
{
    readonly List<Touch> touches = [];

    public List<Touch> All => touches;

    public void BeginFrame()
    {
        touches.RemoveAll(static touch => touch.Phase == TouchPhase.Ended);
        for (var i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Phase = TouchPhase.Still, Delta = default };
    }

    /// <summary>False when this news must wait for the next frame.</summary>
    public bool TryTake(Touch news)
    {
        var index = touches.FindIndex(touch => touch.Id == news.Id);
        if (index < 0)
        {
            if (news.Phase == TouchPhase.Began)
                touches.Add(news);
            return true;
        }
        var known = touches[index];
        news = news with { Delta = known.Delta + news.Position - known.Position };
        if (news.Phase == TouchPhase.Moved)
        {
            if (known.IsDown)
                touches[index] = news with { Phase = known.Phase == TouchPhase.Began ? known.Phase : TouchPhase.Moved };
            return true;
        }
        if (known.Phase is TouchPhase.Began or TouchPhase.Ended)
            return false;
        touches[index] = news;
        return true;
    }
}

namespace Mirevo.Engine;

/// <summary>Shows something anew before the next picture: once, however often that was asked for.</summary>
sealed class Redraw(Action show)
{
    static List<Redraw> _asked = [], _running = [];

    bool _isDue;

    /// <summary>What is asked for meanwhile comes in the next frame.</summary>
    public static void RunAll()
    {
        (_running, _asked) = (_asked, _running);
        foreach (var redraw in _running)
            redraw.Run();
        _running.Clear();
    }

    public void Ask()
    {
        if (_isDue)
            return;
        _isDue = true;
        _asked.Add(this);
    }

    public void Forget() => _isDue = false;

    void Run()
    {
        if (!_isDue)
            return;
        _isDue = false;
        try { show(); }
        catch (Exception exception) { Log.Exception(exception, $"{show.Method.DeclaringType?.Name}.{show.Method.Name}"); }
    }
}

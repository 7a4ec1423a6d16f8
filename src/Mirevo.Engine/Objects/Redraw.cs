namespace Mirevo.Engine;

/// <summary>Shows something anew before the next picture: once, however often that was asked for.</summary>
sealed class Redraw(Action show)
{
    static List<Redraw> asked = [], running = [];

    bool isDue;

    /// <summary>What is asked for meanwhile comes in the next frame.</summary>
    public static void RunAll()
    {
        (running, asked) = (asked, running);
        foreach (var redraw in running)
            redraw.Run();
        running.Clear();
    }

    public void Ask()
    {
        if (isDue)
            return;
        isDue = true;
        asked.Add(this);
    }

    public void Forget() => isDue = false;

    void Run()
    {
        if (!isDue)
            return;
        isDue = false;
        try { show(); }
        catch (Exception exception) { Log.Exception(exception, $"{show.Method.DeclaringType?.Name}.{show.Method.Name}"); }
    }
}

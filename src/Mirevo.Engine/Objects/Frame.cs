namespace Mirevo.Engine;

/// <summary>One turn of the whole program. Without a window it does the same, only that nobody sees it.</summary>
public static class Frame
{
    static readonly List<Action>[] _steps = [.. Enum.GetValues<FrameStep>().Select(_ => new List<Action>())];

    /// <summary>Adds a turn of some part of the engine; those of one step run in the order in which they were added.</summary>
    public static void On(FrameStep step, Action turn) => _steps[(int)step].Add(turn);

    public static void Off(FrameStep step, Action turn) => _steps[(int)step].Remove(turn);

    public static void Run()
    {
        Time.BeginFrame();
        Take(FrameStep.Input);
        Take(FrameStep.Pointers);
        Life.Settle();
        Life.Update();
        DelayedCalls.Run();
        Routines.Run();
        Take(FrameStep.Tweens);
        Take(FrameStep.Simulation);
        Take(FrameStep.Animators);
        Life.Settle();
        Life.LateUpdate();
        Take(FrameStep.Presentation);
        Redraw.RunAll();
        Life.Settle();
        Life.BeforeDraw();
        Take(FrameStep.Layouts);
        Take(FrameStep.Drawing);
        Take(FrameStep.Captures);
        Routines.RunEndOfFrame();
        Take(FrameStep.Swap);
        Take(FrameStep.Cleaning);
    }

    static void Take(FrameStep step)
    {
        var turns = _steps[(int)step];
        for (var i = 0; i < turns.Count; i++)
        {
            try { turns[i](); }
            catch (Exception exception) { Log.Exception(exception, step.ToString()); }
        }
    }
}

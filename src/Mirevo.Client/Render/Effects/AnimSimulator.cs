/*
 * Drives the first clip of each ClipPlayer, and the Particles, by Time.Real. Restart collects them
 * from the scene roots and sets their time to zero, repeated calls of DoUpdate move them on, and
 * Stop ends the run. What is loaded after Restart waits for the next one.
 */
namespace Mirevo.Client.Render;

/// <summary>
/// Plays the clips and effects of everything that is loaded by the clock on the wall, for looking at them while the game stands still.
/// </summary>
public class AnimSimulator : Component
{
    readonly List<ClipPlayer> _anims = [];
    readonly List<Particles> _pss = [];
    double _startTime, _lastTime;
    bool _started;

    public void Restart()
    {
        _anims.Clear();
        _pss.Clear();
        foreach (var root in Scenes.Roots)
        {
            root.GetAllBelow(_anims);
            root.GetAllBelow(_pss);
        }
        (_started, _startTime, _lastTime) = (true, Time.Real, Time.Real);
        Advance(0, restart: true);
    }

    public void DoUpdate()
    {
        if (!_started)
            return;
        // Taken before _lastTime moves on, or the step would be close to 0.
        var passed = (float)(Time.Real - _lastTime);
        _lastTime = Time.Real;
        Advance(passed, restart: false);
    }

    public void Stop()
    {
        if (!_started)
            return;
        _started = false;
        foreach (var anim in _anims)
            if (!anim.IsDestroyed)
                anim.Rewind();
        foreach (var effect in _pss)
            if (!effect.IsDestroyed)
                effect.Stop();
    }

    protected override void HookDestroy() => Stop();

    void Advance(float seconds, bool restart)
    {
        // Clips take the time since the start, effects only the step: started at 10, with updates
        // at 10.5 and 11, the second passes 1 and .5.
        foreach (var anim in _anims)
            if (anim is { IsActive: true, Clips: [var first, ..] })
                anim.Sample(first.Name, (float)(_lastTime - _startTime));
        foreach (var effect in _pss)
            if (effect.IsActive)
                effect.Simulate(seconds, restart);
    }
}

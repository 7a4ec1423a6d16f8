/*
 * Counts frames and, once more than updateInterval seconds have passed, turns them into a rate
 * that CheckAllocate compares with the lowest one allowed.
 */
namespace Mirevo.Client.Render;

/// <summary>Refuses new short effects while the frame rate is too low.</summary>
public class ParticleSystemControllerSystem : ComponentSingleton<ParticleSystemControllerSystem>, AutoDestroyManager.IAllocatorStagety
{
    const float LowestRate = 15;

    /// <summary>Seconds between two measurements.</summary>
    public float updateInterval = .5f;

    double _lastInterval;
    int _frames;
    float _fps;

    public bool CheckAllocate() => _fps >= LowestRate;

    /// <summary>
    /// Begins with 60, so that effects are allowed until the first measurement replaces it.
    /// </summary>
    public override void Initialize() => (_lastInterval, _frames, _fps) = (Time.Real, 0, 60);

    protected override void HookUpdate()
    {
        _frames++;
        var now = Time.Real;
        if (now - _lastInterval <= updateInterval)
            return;
        (_fps, _lastInterval, _frames) = ((float)(_frames / (now - _lastInterval)), now, 0);
    }
}

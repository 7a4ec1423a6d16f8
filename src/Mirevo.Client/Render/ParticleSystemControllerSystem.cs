namespace Mirevo.Client.Render;

/// <summary>Refuses new short effects while the frame rate is too low.</summary>
public class ParticleSystemControllerSystem : ComponentSingleton<ParticleSystemControllerSystem>, AutoDestroyManager.IAllocatorStagety
{
    const float LowestRate = 15;

    /// <summary>Seconds between two measurements.</summary>
    public float updateInterval = .5f;

    double __lastInterval;
    int __frames;
    float __fps;

    public bool CheckAllocate() => __fps >= LowestRate;

    public override void Initialize() => (__lastInterval, __frames, __fps) = (Time.Real, 0, 60);

    protected override void HookUpdate()
    {
        __frames++;
        var now = Time.Real;
        if (now - __lastInterval <= updateInterval)
            return;
        (__fps, __lastInterval, __frames) = ((float)(__frames / (now - __lastInterval)), now, 0);
    }
}

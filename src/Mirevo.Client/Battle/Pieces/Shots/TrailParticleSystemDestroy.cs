namespace Mirevo.Client.Battle;

/// <summary>Lets a trail of particles fade quickly once its effect is over.</summary>
public class TrailParticleSystemDestroy : Component
{
    const float FadeTime = .1f;

    /// <summary>Seconds that the effect stays for it.</summary>
    public float time = .5f;
    public Particles? trailSystem;

    float _sourceLifeTime;

    public void StartTrailDispose() => SetLifetime(FadeTime);

    protected override void HookWake() => _sourceLifeTime = trailSystem?.StartLifetime ?? 0;

    protected override void HookEnable() => SetLifetime(_sourceLifeTime);

    void SetLifetime(float seconds)
    {
        if (trailSystem != null)
            trailSystem.StartLifetime = seconds;
    }
}

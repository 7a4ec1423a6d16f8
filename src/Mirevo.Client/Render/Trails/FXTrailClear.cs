namespace Mirevo.Client.Render;

/// <summary>Lets all trails of an effect begin anew, so that none is drawn from its last place.</summary>
public class FXTrailClear : Component
{
    readonly List<Trail> _trails = [];
    readonly List<Particles> _particles = [];

    public void Clear()
    {
        foreach (var trail in _trails)
            trail.Clear();
        foreach (var particles in _particles)
        {
            particles.Clear();
            particles.Play();
        }
    }

    protected override void HookWake()
    {
        Node.GetAllBelow(_trails, includeInactive: true);
        Node.GetAllBelow(_particles, includeInactive: true);
    }

    protected override void HookEnable() => Clear();
}

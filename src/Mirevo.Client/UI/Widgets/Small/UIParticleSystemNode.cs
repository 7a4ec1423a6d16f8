/*
 * Copies the template PSObj below this node once and then reuses that copy. Play creates it
 * through Init if needed, shows it and restarts its particles; Stop halts and hides it. Waking
 * already plays the effect.
 */
namespace Mirevo.Client.UI;

/// <summary>Shows an effect from a template inside a window.</summary>
public class UIParticleSystemNode : Component
{
    [Optional] public Node? PSObj;

    RenderDepthOffset? _rDO;
    Node? _go;
    bool _bInited;

    public void Init()
    {
        if (_bInited)
            return;
        // Set before the template is checked, so a PSObj assigned after the first Init is ignored.
        _bInited = true;
        _rDO = Get<RenderDepthOffset>();
        if (PSObj == null)
            return;
        _go = PSObj.Copy(Node);
        _go.LocalScale = Vector3.One;
        _rDO?.Refresh();
    }

    /// <summary>Plays the effect from the start.</summary>
    public void Play()
    {
        Init();
        if (_go == null)
            return;
        _go.SetActive(true);
        foreach (var effect in Effects())
        {
            // Stopping first makes a running effect start again.
            effect.Stop();
            effect.Play();
        }
    }

    public void Stop()
    {
        if (_go == null)
            return;
        foreach (var effect in Effects())
            effect.Stop();
        _go.SetActive(false);
    }

    protected override void HookWake() => Play();

    List<Particles> Effects() => _go!.GetAllBelow<Particles>(includeInactive: true);
}

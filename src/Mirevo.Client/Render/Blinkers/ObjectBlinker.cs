using System.Collections;

namespace Mirevo.Client.Render;

/// <summary>Sprites become brighter and everything else turns white. What appears below the node later isn't part of it.</summary>
public class ObjectBlinker : Blinker<ObjectBlinker>
{
    static readonly PropertyId _brightness = "_Brightness", _blendColor = "_BlendColor";
    static readonly PropertyBlock _block = new();

    readonly List<Renderer> _renderers = [];

    /// <summary>Lets the sprites below some nodes pulse until it is stopped; then <see cref="DoStopBlink"/> calms them.</summary>
    public static IEnumerator DoBlink(float interval, params Node[] nodes)
    {
        Renderer[] sprites = [.. nodes.SelectMany(node => node.GetAllBelow<SpriteRenderer>())];
        for (var ratio = 0f; ; ratio = Advance(ratio, interval))
        {
            Light(sprites, Strength(ratio));
            yield return null;
        }
    }

    public static void DoStopBlink(params Node[] nodes)
    {
        foreach (var node in nodes)
            Light(node.GetAllBelow<SpriteRenderer>(includeInactive: true), 0);
    }

    protected override void HookEnable()
    {
        _renderers.Clear();
        Node.GetAllBelow(_renderers);
        base.HookEnable();
    }

    protected override void Refresh() => Light(_renderers, Strength(Ratio));

    static float Strength(float ratio) => 1 - MathF.Abs(1 - ratio);

    static void Light(IReadOnlyList<Renderer> renderers, float strength)
    {
        for (var i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not { IsDestroyed: false } renderer)
                continue;
            renderer.GetBlock(_block); // others may have values there
            if (renderer is SpriteRenderer)
                _block.Set(_brightness, 1 + strength);
            else
                _block.Set(_blendColor, Color.White.WithAlpha(strength));
            renderer.SetBlock(_block);
        }
    }
}

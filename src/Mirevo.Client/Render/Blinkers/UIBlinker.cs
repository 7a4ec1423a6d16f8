/*
 * Lends the graphics below one shared material and lowers the alpha of a CanvasGroup to half as
 * Ratio grows. What HookEnable lends, HookDisable takes back before it destroys the material.
 */
namespace Mirevo.Client.Render;

/// <summary>A panel flashes white. Graphics with a material of their own become transparent instead.</summary>
public class UIBlinker : Blinker<UIBlinker>
{
    readonly List<Graphic> _graphics = [];
    CanvasGroup? _group;
    Material? _mat;

    protected override void HookEnable()
    {
        _group = Node.GetOrAdd<CanvasGroup>();
        Node.GetAllBelow(_graphics, includeInactive: true);
        // Only graphics without a material stay listed, so HookDisable has just null to restore.
        _graphics.RemoveAll(static graphic => graphic.Material != null);
        if (ShaderLab.Find("UI/ColorBlend") is { } shader)
            _mat = new Material(shader);
        foreach (var graphic in _graphics)
            graphic.Material = _mat;
        base.HookEnable();
    }

    protected override void HookDisable()
    {
        foreach (var graphic in _graphics)
            if (ReferenceEquals(graphic.Material, _mat))
                graphic.Material = null;
        _graphics.Clear();
        _mat.DestroyNow();
        base.HookDisable();
    }

    /// <summary>
    /// Ratio 0 gives alpha 1, .5 gives .75, and 1 or more gives .5.
    /// </summary>
    protected override void Refresh() => _group?.Alpha = 1 - .5f * MathF.Min(Ratio, 1);
}

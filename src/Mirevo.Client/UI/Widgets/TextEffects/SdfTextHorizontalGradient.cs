/*
 * Recolours the vertices of the node's 3D text whenever SdfText reports a change. HookEnable finds
 * the text, subscribes and then forces an update, so the gradient appears at once.
 */
namespace Mirevo.Client.UI;

/// <summary>Gives a text in the scene a gradient from left to right.</summary>
public class SdfTextHorizontalGradient : Component
{
    /// <summary>
    /// Shared by all instances, so the contents only hold within one OnTextChanged call.
    /// </summary>
    static readonly List<Vector3> _positions = [];
    static readonly List<Color> _colors = [];

    public Color ColorFrom = Color.White, ColorTo = Color.White;

    SdfText3D? _text;

    /// <summary>Call this after changing a colour.</summary>
    public void ForceRefresh() => _text?.ForceUpdate();

    protected override void HookEnable()
    {
        _text = Get<SdfText3D>();
        SdfText.Changed += OnTextChanged;
        AtEnd(() => SdfText.Changed -= OnTextChanged);
        ForceRefresh();
    }

    protected override void HookDisable() => _text = null;

    void OnTextChanged(Component text)
    {
        // The event is static and also reports other texts.
        if (!ReferenceEquals(text, _text))
            return;
        _text.ReadMesh(_positions, _colors);
        var (left, right) = (float.MaxValue, float.MinValue);
        foreach (var position in _positions)
            (left, right) = (Math.Min(left, position.X), Math.Max(right, position.X));
        var width = Math.Max(1e-5f, right - left);
        // Multiplies, so the text's own colours tint the gradient. Between 0 and 10, a vertex at
        // 2.5 gets a quarter of the way to ColorTo.
        for (var i = 0; i < _colors.Count; i++)
            _colors[i] *= Color.Lerp(ColorFrom, ColorTo, (_positions[i].X - left) / width);
        _text.WriteMesh(_positions, _colors);
    }
}

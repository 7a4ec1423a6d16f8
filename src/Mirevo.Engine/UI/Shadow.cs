/*
 * Rewrites the mesh of a control so that shifted, coloured copies of its triangles come before the
 * triangles themselves and are painted first. Modify gathers the triangles, lets AddCopies put in
 * what lies behind, and appends the originals last. Derived classes can override AddCopies and
 * build on AddCopy and TryAddRim. Changed settings mark the vertices through Set.
 */
using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>A copy of the control behind it.</summary>
public class Shadow : MeshModifier
{
    /// <summary>
    /// Work lists shared by all instances, so two runs of Modify must not overlap.
    /// </summary>
    static readonly List<UiVertex> _source = [], _result = [];

    [Authored] Color _effectColor = new(0, 0, 0, .5f);
    [Authored] Vector2 _effectDistance = new(1, -1);
    [Authored] bool _useGraphicAlpha = true;

    public Color EffectColor { get => _effectColor; set => Set(ref _effectColor, value); }

    public Vector2 EffectDistance { get => _effectDistance; set => Set(ref _effectDistance, value); }

    /// <summary>The copy fades with the control.</summary>
    public bool UseGraphicAlpha { get => _useGraphicAlpha; set => Set(ref _useGraphicAlpha, value); }

    public override void Modify(VertexList mesh)
    {
        if (!IsActive)
            return;
        mesh.ToTriangles(_source);
        _result.Clear();
        AddCopies(_source, _result);
        _result.AddRange(_source);
        mesh.SetTriangles(_result);
    }

    /// <summary>Adds what lies behind the control, as triangles.</summary>
    protected virtual void AddCopies(List<UiVertex> control, List<UiVertex> behind) => AddCopy(control, behind, _effectDistance);

    protected void AddCopy(List<UiVertex> control, List<UiVertex> behind, Vector2 distance) =>
        AddCopy(control, behind, distance, _effectColor);

    protected void AddCopy(List<UiVertex> control, List<UiVertex> behind, Vector2 distance, ByteColor color)
    {
        foreach (var vertex in control)
        {
            var copy = vertex;
            copy.Position += new Vector3(distance, 0);
            // Both alphas are multiplied as int, which cannot overflow here, and scaled back to a
            // byte: 128 and 128 give 16384 / 255 = 64.
            copy.Color = _useGraphicAlpha ? color with { A = (byte)(color.A * vertex.Color.A / 255) } : color;
            behind.Add(copy);
        }
    }

    /// <summary>A rim around letters, by their distance fields.</summary>
    /// <returns>False for pictures, which have none.</returns>
    protected bool TryAddRim(List<UiVertex> control, List<UiVertex> behind, float width, ByteColor color, Vector2 place = default)
    {
        if (!control.Exists(static vertex => vertex.Ink.IsGlyph))
            return false;
        // Only what is added from here on gets widened, not copies that were in the list before.
        // The span is taken after AddCopy, because a list that grows may move to another array.
        var first = behind.Count;
        AddCopy(control, behind, place, color);
        GlyphRim.Widen(CollectionsMarshal.AsSpan(behind)[first..], width);
        return true;
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkVertices();
    }
}

namespace Mirevo.Engine;

/// <summary>A rim around the control, as wide as the effect distance. Letters get a true rim from their distance field, all rims behind all letters.</summary>
public class Outline : Shadow
{
    protected override void AddCopies(List<UiVertex> control, List<UiVertex> behind)
    {
        if (control.Count == 0 || !control[0].Ink.IsGlyph)
        {
            var (x, y) = (EffectDistance.X, EffectDistance.Y);
            AddCopy(control, behind, new Vector2(x, y));
            AddCopy(control, behind, new Vector2(x, -y));
            AddCopy(control, behind, new Vector2(-x, y));
            AddCopy(control, behind, new Vector2(-x, -y));
            return;
        }
        var first = behind.Count;
        AddCopy(control, behind, Vector2.Zero);
        var width = Math.Max(Math.Abs(EffectDistance.X), Math.Abs(EffectDistance.Y));
        GlyphRim.Widen(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(behind)[first..], width);
    }
}

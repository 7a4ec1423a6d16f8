namespace Mirevo.Engine;

/// <summary>A rim around the control, as wide as the effect distance. Letters get a true rim from their distance field, all rims behind all letters.</summary>
public class Outline : Shadow
{
    protected override void AddCopies(List<UiVertex> control, List<UiVertex> behind)
    {
        var (x, y) = (EffectDistance.X, EffectDistance.Y);
        if (TryAddRim(control, behind, Math.Max(Math.Abs(x), Math.Abs(y)), EffectColor)) return;
        AddCopy(control, behind, new Vector2(x, y));
        AddCopy(control, behind, new Vector2(x, -y));
        AddCopy(control, behind, new Vector2(-x, y));
        AddCopy(control, behind, new Vector2(-x, -y));
    }
}

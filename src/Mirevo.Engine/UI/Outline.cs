namespace Mirevo.Engine;

/// <summary>A rim around the control, as wide as the effect distance. Letters get a true rim from their distance field, all rims behind all letters.</summary>
public class Outline : Shadow
{
    [Authored] float drop;

    /// <summary>A second rim lies this much lower: letters then look raised. 0 for none.</summary>
    public float Drop { get => drop; set => Set(ref drop, value); }

    protected override void AddCopies(List<UiVertex> control, List<UiVertex> behind)
    {
        if (drop != 0) AddRim(control, behind, new Vector2(0, -drop));
        AddRim(control, behind, Vector2.Zero);
    }

    void AddRim(List<UiVertex> control, List<UiVertex> behind, Vector2 place)
    {
        var (x, y) = (EffectDistance.X, EffectDistance.Y);
        if (TryAddRim(control, behind, Math.Max(Math.Abs(x), Math.Abs(y)), EffectColor, place)) return;
        AddCopy(control, behind, place + new Vector2(x, y));
        AddCopy(control, behind, place + new Vector2(x, -y));
        AddCopy(control, behind, place + new Vector2(-x, y));
        AddCopy(control, behind, place + new Vector2(-x, -y));
    }
}

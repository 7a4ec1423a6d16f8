namespace Mirevo.Engine;

/// <summary>
/// A rim around the control, as wide as the effect distance. Letters get a true rim from their distance field, all rims behind all letters.
/// </summary>
public class Outline : Shadow
{
    [Authored] float _drop;

    /// <summary>The rim is this much thicker below than above: letters then look raised.</summary>
    public float Drop { get => _drop; set => Set(ref _drop, value); }

    protected override void AddCopies(List<UiVertex> control, List<UiVertex> behind)
    {
        var (x, y) = (EffectDistance.X, EffectDistance.Y);
        var place = new Vector2(0, -_drop / 2);
        if (TryAddRim(control, behind, Math.Max(Math.Abs(x), Math.Abs(y)) + _drop / 4, EffectColor, place))
            return;
        AddCopy(control, behind, place + new Vector2(x, y));
        AddCopy(control, behind, place + new Vector2(x, -y));
        AddCopy(control, behind, place + new Vector2(-x, y));
        AddCopy(control, behind, place + new Vector2(-x, -y));
    }
}

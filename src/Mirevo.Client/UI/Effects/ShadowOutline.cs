/*
 * Adds the shadow first and then the outline, for which shifted copies are only the fallback when
 * TryAddRim returns false.
 */
namespace Mirevo.Client.UI;

/// <summary>A shadow and an outline in one. Letters get a real outline; for pictures it consists of copies.</summary>
public class ShadowOutline : Shadow
{
    const float Diagonal = .7071f;

    /// <summary>
    /// The straight ways must stay in front, because Level4 takes only the first four. Diagonal
    /// keeps the others at length 1: a width of 2 shifts them by about 1.41 on each axis.
    /// </summary>
    static readonly Vector2[] _ways =
    [
        new(1, 0), new(-1, 0), new(0, 1), new(0, -1),
        new(Diagonal, Diagonal), new(Diagonal, -Diagonal), new(-Diagonal, Diagonal), new(-Diagonal, -Diagonal),
    ];

    public OutlineLevel Level;
    public Color OutlineColor = new(0, 0, 0, .5f);
    public float OutlineWidth;

    protected override void AddCopies(List<UiVertex> control, List<UiVertex> behind)
    {
        if (EffectDistance != Vector2.Zero)
            AddCopy(control, behind, EffectDistance);
        if (OutlineWidth <= 0 || TryAddRim(control, behind, OutlineWidth, OutlineColor))
            return;
        foreach (var way in _ways.AsSpan(0, Level == OutlineLevel.Level8 ? 8 : 4))
            AddCopy(control, behind, way * OutlineWidth, OutlineColor);
    }
}

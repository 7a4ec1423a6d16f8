namespace Mirevo.Engine;

public enum LayoutMeasure { Min, Preferred, Flexible }

/// <summary>A component that knows how large its node should be.</summary>
public interface ILayoutSource
{
    /// <summary>Below 0 where it has no opinion.</summary>
    float LayoutSize(Axis axis, LayoutMeasure measure);

    /// <summary>The highest on a node decides; among equals the largest size.</summary>
    int LayoutPriority => 0;
}

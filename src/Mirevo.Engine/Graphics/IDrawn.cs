namespace Mirevo.Engine;

/// <summary>
/// What a camera can draw. Renderers and canvases stand in one list (<see cref="DrawList"/>), sorted by rank of the sort layer,
/// sort order, queue and distance; of two that are equal in all that, by <see cref="TreeOrder"/>, then the one added first comes first.
/// </summary>
public interface IDrawn
{
    /// <summary>The node's layer, for the mask of the camera; −1 is seen by all.</summary>
    int Layer { get; }

    /// <summary>See <see cref="SortLayers.RankOf"/>.</summary>
    int SortRank { get; }

    int SortOrder { get; }

    /// <summary>
    /// Place within one sort order, see <see cref="Shader"/>; from <see cref="Shader.SeeThrough"/> on far things come first.
    /// </summary>
    int Queue { get; }

    int TreeOrder => 0;

    /// <summary>Neighbours in the list that share a batch are drawn by it together.</summary>
    IDrawBatch? Batch => null;

    /// <summary>Things that stand still give a number that changes only with their looks: a camera may keep their picture.</summary>
    int? SceneryState => null;

    bool CastsShadows => false;

    /// <summary>Solid, and moves by itself.</summary>
    bool IsFigure => false;

    bool IsSeenBy(DrawView view);

    /// <summary>Along the camera's forward axis; of canvases their plane distance.</summary>
    float DistanceFrom(DrawView view);

    void Draw(DrawView view);
}

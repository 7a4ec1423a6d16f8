namespace Mirevo.Engine;

/// <summary>
/// An effect in the world. It belongs to the player of effects, not to the node that asked for it: when the node vanishes,
/// what lives comes to its end where it is.
/// </summary>
sealed class FxInstance(FxRun run) : IDrawn
{
    public FxRun Run => run;

    /// <summary>Whom it follows; null once it ends on its own.</summary>
    public Particles? Owner { get; set; }

    /// <summary>Of a figure that carries it: gets the effect's colour laid over it.</summary>
    public SkinRenderer? Body { get; set; }

    /// <summary>Only for an owner, who can let it go on: otherwise it would never end.</summary>
    public bool IsPaused { get => field && Owner != null; set; }

    public int Layer { get; set; }
    public int SortRank { get; set; }
    public int SortOrder { get; set; }

    /// <summary>Part of the world that it may be seen in; null everywhere.</summary>
    public Vector4? ClipArea { get; set; }

    int IDrawn.Queue => Shader.Blended;
    IDrawBatch IDrawn.Batch => FxPlayer.Batch;

    bool IDrawn.IsSeenBy(DrawView view) => run.Count > 0 || run.HasTrail;

    float IDrawn.DistanceFrom(DrawView view) => 0; // all in one call, whatever lies between them

    void IDrawn.Draw(DrawView view) => FxPlayer.Batch.Draw(view, [this]);
}

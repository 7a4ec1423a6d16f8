namespace Mirevo.Engine;

/// <summary>An effect that another one plays, made with it and used again and again.</summary>
sealed class FxChild(FxItem by, FxRun run)
{
    public FxItem By => by;
    public FxRun Run => run;
    public bool IsBusy;

    /// <summary>Moves along with the effect that began it.</summary>
    public bool IsTied;

    public Vector3 Offset;
}

namespace Mirevo.Engine;

/// <summary>Colours and picture of a race or rank, for effects that exist once for all of them.</summary>
public sealed record FxTone(string Name, string Main, string Light, string Deep, string Motif)
{
    /// <summary>For effects that are played without one.</summary>
    public static readonly FxTone Plain = new("lanternfolk", "lantern", "paper", "amber", "gleam");
}

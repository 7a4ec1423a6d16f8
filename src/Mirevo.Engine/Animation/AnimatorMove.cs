namespace Mirevo.Engine;

/// <summary>A way from one state to another.</summary>
/// <param name="From">Null: from any state.</param>
/// <param name="Condition">A bool or trigger; null: when the clip has ended.</param>
/// <param name="Wanted">False goes when the bool is not set.</param>
/// <param name="Fade">Seconds in which one becomes the other.</param>
public readonly record struct AnimatorMove(NameHash? From, NameHash To, NameHash? Condition = null, bool Wanted = true, float Fade = .1f);

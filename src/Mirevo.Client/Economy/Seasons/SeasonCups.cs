namespace Mirevo.Client.Economy;

/// <summary>Tiers of one kind of ranked match around the end of a season.</summary>
/// <param name="Best">The highest of the old season.</param>
/// <param name="Last">At its end.</param>
/// <param name="New">In the new season.</param>
public sealed record SeasonCups(CupData? Best = null, CupData? Last = null, CupData? New = null);

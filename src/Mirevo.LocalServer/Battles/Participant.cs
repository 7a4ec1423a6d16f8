namespace Mirevo.LocalServer.Battles;

/// <summary>Who takes a place in a match: a person, or a computer player of the cast.</summary>
/// <param name="Camp">From 1; who shares it plays together.</param>
sealed record Participant(Account? Account, CastMember? Cast, uint Camp);

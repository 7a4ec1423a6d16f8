namespace Mirevo.LocalServer.Battles;

/// <summary>Who takes a place in a match: a person, or a computer player of the cast.</summary>
/// <param name="Camp">From 1; who shares it plays together.</param>
/// <param name="IsNamed">Computer players of a room are only numbered, as the room shows them.</param>
sealed record Participant(Account? Account, CastMember? Cast, uint Camp, bool IsNamed = true);

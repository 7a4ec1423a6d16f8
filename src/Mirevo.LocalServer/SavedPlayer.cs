namespace Mirevo.LocalServer;

/// <summary>Somebody who has played on this server.</summary>
/// <param name="Account">What the host calls the account.</param>
/// <param name="Name">Empty until the player has chosen one.</param>
/// <param name="Picture">Item id of the portrait.</param>
public sealed record SavedPlayer(string Account, string UserId, string Name, uint Picture);

namespace Mirevo.LocalServer;

/// <summary>Where clients find the server.</summary>
/// <param name="Links">For all their links.</param>
/// <param name="Files">For records of old matches, over HTTP.</param>
sealed record Addresses(string Links, string Files);

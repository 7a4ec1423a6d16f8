namespace Mirevo.LocalServer.Accounts;

/// <param name="State">Null when there is none.</param>
/// <param name="Aside">Where a damaged copy was put; null without damage.</param>
readonly record struct Loaded<T>(T? State, string? Aside);

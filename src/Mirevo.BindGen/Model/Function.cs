namespace Mirevo.BindGen.Model;

/// <summary>A function of a module, a method of one of its classes or a creating form of a record.</summary>
/// <param name="Entry">The entry's name where it differs from the function's.</param>
/// <param name="Guarded">The module may leave an error pending, which the caller raises.</param>
/// <param name="Owned">The caller deletes the result.</param>
/// <param name="CallsBack">Callbacks of the client may run during the call.</param>
sealed record Function(
    string? Name,
    Argument[] Args,
    string? Result,
    string? Entry = null,
    bool Guarded = false,
    bool Owned = false,
    bool CallsBack = false);

sealed record Argument(string Name, string Type);

namespace Mirevo.BindGen.Model;

/// <summary>An object with methods that the module implements, or with callbacks that the client implements, or both.</summary>
/// <param name="Create">The client may create one.</param>
/// <param name="ExplicitTwins">Each callback has a second entry that never reaches the client's function.</param>
sealed record Class(
    string Name,
    Field[] Fields,
    Function[]? Methods,
    Function[]? Callbacks,
    bool Create,
    bool ExplicitTwins,
    bool DeleteCallsBack)
{
    public Function[] Methods { get; } = Methods ?? [];
    public Function[] Callbacks { get; } = Callbacks ?? [];
}

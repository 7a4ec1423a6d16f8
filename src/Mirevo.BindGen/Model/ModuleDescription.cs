namespace Mirevo.BindGen.Model;

/// <summary>One battle module: found by its name, called through its entry table.</summary>
sealed record ModuleDescription(
    string Name,
    string EntryTable,
    string Role,
    Constant[] Constants,
    Function[] Functions,
    Record[] Records,
    Class[] Classes,
    Container[] Containers,
    EntryCounts Counts);

sealed record EntryCounts(int Total);

sealed record Constant(string Name);

namespace Mirevo.BindGen.Model;

/// <summary>Plain values behind a pointer, reached field by field.</summary>
/// <param name="Constructors">Set for the id records: several creating forms and no visible field.</param>
/// <param name="Proxy">False when the entries exist but the client has no type for the record.</param>
sealed record Record(string Name, Field[] Fields, Function[]? Constructors, Function[]? Methods, bool Proxy = true);

/// <param name="From">The record field that a presentation field mirrors, as "record.field".</param>
/// <param name="Slot">The callback that announces a change of the field.</param>
sealed record Field(string Name, string Type, bool Guarded = false, string? From = null, string? Slot = null);

namespace Mirevo.Client.NativeBinding;

/// <summary>A battle module doesn't have this function. Its other functions still work.</summary>
public sealed class EntryNotFoundException(string operation, string exported, string module)
    : NotSupportedException($"{operation} is not supported: the battle module {module} does not export {exported}.");

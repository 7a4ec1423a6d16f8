namespace Mirevo.Client.Debug;

/// <summary>A wish of a developer that can't be granted. The panel shows why.</summary>
public sealed class DebugFault(string message) : Exception(message);

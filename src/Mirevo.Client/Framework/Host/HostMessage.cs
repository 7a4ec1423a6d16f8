namespace Mirevo.Client.Framework;

/// <param name="Name">The callback to run.</param>
public readonly record struct HostMessage(string Name, string? Text);

namespace Mirevo.Client.App;

/// <param name="Name">The callback to run.</param>
public readonly record struct HostMessage(string Name, string? Text);

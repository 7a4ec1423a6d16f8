namespace Mirevo.Client.App;

/// <param name="Name">The operation that is called back.</param>
public readonly record struct HostMessage(string Name, string? Text);

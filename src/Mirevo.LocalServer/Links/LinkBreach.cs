namespace Mirevo.LocalServer.Links;

/// <summary>The other side doesn't keep to the protocol; its connection ends.</summary>
sealed class LinkBreach(string message) : Exception(message);

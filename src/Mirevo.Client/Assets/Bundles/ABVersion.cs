namespace Mirevo.Client.Assets;

/// <summary>A list of bundles by name.</summary>
public class ABVersion : Dictionary<string, ABVersionEntry>;

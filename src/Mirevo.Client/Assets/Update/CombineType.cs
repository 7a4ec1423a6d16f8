namespace Mirevo.Client.Assets;

/// <summary>What is merged into the installed resources.</summary>
public enum CombineType
{
    /// <summary>A complete download.</summary>
    Cach = 0,
    /// <summary>The package.</summary>
    Streaming = 1,
}

namespace Mirevo.Client.App;

/// <summary>Source to merge into the installed resources.</summary>
public enum CombineType
{
    /// <summary>A complete download.</summary>
    Cach = 0,
    /// <summary>The package.</summary>
    Streaming = 1,
}

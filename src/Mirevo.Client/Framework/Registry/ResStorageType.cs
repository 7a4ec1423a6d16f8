namespace Mirevo.Client.Framework;

/// <summary>Location of a data file.</summary>
public enum ResStorageType
{
    /// <summary>Built into the program.</summary>
    Resources = 0,
    /// <summary>In the package next to the program.</summary>
    StreamingAssets = 1,
    /// <summary>Only in the development environment.</summary>
    Editor = 2,
}

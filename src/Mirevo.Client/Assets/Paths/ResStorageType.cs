namespace Mirevo.Client.Assets;

/// <summary>Where a data file lies.</summary>
public enum ResStorageType
{
    /// <summary>Built into the program.</summary>
    Resources = 0,
    /// <summary>In the package beside it.</summary>
    StreamingAssets = 1,
    /// <summary>Only where the game is made.</summary>
    Editor = 2,
}

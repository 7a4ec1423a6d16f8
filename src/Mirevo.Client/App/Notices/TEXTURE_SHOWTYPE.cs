namespace Mirevo.Client.App;

/// <summary>Where a picture is shown.</summary>
public enum TEXTURE_SHOWTYPE
{
    TEXTURE_DEFULT = 0,
    /// <summary>Shown on entering the lobby.</summary>
    TEXTURE_FACE = 1,
    TEXTURE_LOADING = 2,
}

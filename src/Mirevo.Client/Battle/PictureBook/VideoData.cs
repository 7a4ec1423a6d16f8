namespace Mirevo.Client.Battle;

/// <summary>A tutorial video.</summary>
public class VideoData
{
    [Pending]
    public uint ID => 0;

    [Pending]
    public string VideoUrl => "";

    [Pending]
    public string Title => "";

    [Pending]
    public string PreviewUrl => "";

    /// <summary>Where the picture is kept.</summary>
    [Pending]
    public string PreviewLocalPath => "";
}

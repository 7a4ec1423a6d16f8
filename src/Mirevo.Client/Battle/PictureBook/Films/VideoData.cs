namespace Mirevo.Client.Battle;

/// <summary>A film that teaches the game or a line-up.</summary>
public class VideoData(VideoInfo info)
{
    public uint ID => info.Id;

    public VIDEO_TYPE Type => info.Type;

    public string Title => info.LanguageKey ? Localization.GetText(info.Name) : info.Name;

    /// <summary>Its film is in the package, whatever folder or address this names.</summary>
    public string VideoUrl => info.ContentUrl;
}

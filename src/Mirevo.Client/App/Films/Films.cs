namespace Mirevo.Client.App;

/// <summary>
/// The films of the package by the names of their files: whatever folder or address "harbour.mp4" is asked from, the film "harbour"
/// plays.
/// </summary>
public static class Films
{
    const string Folder = "Video/";

    /// <summary>So many stay loaded: the one behind a window and the one in it.</summary>
    const int Kept = 2;

    static readonly List<string> open = [];

    /// <summary>Lets video players find them.</summary>
    public static void Install() => (VideoPlayer.Opener, VideoPlayer.Translate) = (Open, static key => Localization.GetText(key));

    static Storyboard? Open(string address)
    {
        var key = Folder + Path.GetFileNameWithoutExtension(address);
        if (EngineResLoader.LoadAsset<Storyboard>(key) is not { } film)
            return null;
        if (!open.Remove(key))
            EngineResLoader.IncRef(key);
        open.Add(key);
        if (open.Count > Kept)
        {
            EngineResLoader.DecRef(open[0]);
            open.RemoveAt(0);
        }
        return film;
    }
}

namespace Mirevo.Client.UI;

/// <summary>
/// Finds packaged films by file name alone: a request for "harbour.mp4" plays the film "harbour", whatever folder or address it names.
/// </summary>
public static class Films
{
    const string Folder = "Video/";

    /// <summary>Films that stay loaded: one behind a window and one in it.</summary>
    const int Kept = 2;

    static readonly List<string> _open = [];

    /// <summary>Makes video players look here.</summary>
    public static void Install() => (VideoPlayer.Opener, VideoPlayer.Translate) = (Open, static key => Localization.GetText(key));

    static Storyboard? Open(string address)
    {
        var key = Folder + Path.GetFileNameWithoutExtension(address);
        if (EngineResLoader.LoadAsset<Storyboard>(key) is not { } film)
            return null;
        if (!_open.Remove(key))
            EngineResLoader.IncRef(key);
        _open.Add(key);
        if (_open.Count > Kept)
        {
            EngineResLoader.DecRef(_open[0]);
            _open.RemoveAt(0);
        }
        return film;
    }
}

namespace Mirevo.Desktop;

/// <summary>A film in full screen.</summary>
static class FilmShow
{
    public static IEnumerable<string> Names => Sources.Names("videos", ".vid");

    /// <returns>False if there is no such film.</returns>
    public static bool Build(string name)
    {
        if (!Names.Contains(name))
            return false;
        Backstage.Open();
        var screen = new RectNode("film", WindowShow.AddCanvas("canvas")) { SizeDelta = new Vector2(Storyboard.Width, Storyboard.Height) };
        var (picture, film) = (screen.Add<RawImage>(), screen.Add<VideoPlayer>());
        picture.Texture = film.Target = new Target(Storyboard.Width, Storyboard.Height, depth: false) { Name = name };
        film.Address = name;
        film.Play();
        return true;
    }
}

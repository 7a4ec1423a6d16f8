namespace Mirevo.Desktop;

/// <summary>Finds and sets up the object for a shot.</summary>
static class Showcase
{
    static readonly Dictionary<string, Action> _arrangements = new()
    {
        ["board"] = BoardShow.Build,
        ["battle"] = BattleShow.Build,
        ["lobby"] = LobbyShow.Build,
        ["lobby-results"] = LobbyShow.BuildAfterMatch,
        ["figures"] = FigureShow.BuildAll,
    };

    public static IEnumerable<string> Names =>
        _arrangements.Keys.Concat(["match", "fight"]).Concat(Sources.Names("art/scenes", ".scene")).Concat(Sources.Figures)
            .Concat(Sources.Effects.Names).Concat(FilmShow.Names).Concat(WindowShow.Names).Concat(GalleryWindow.Names);

    /// <returns>The program's exit code.</returns>
    public static int Unknown(string name)
    {
        Console.Error.WriteLine($"There is nothing named '{name}' to draw. Known are:\n{string.Join(' ', Names)}");
        return 2;
    }

    /// <summary>Shows it in an interactive window.</summary>
    public static bool Open(string name)
    {
        Backstage.Open();
        BattleState2.CreateInstance(); // the buttons of a match lead out of it
        new Node("reload").Add<ShowReload>().Shown = name;
        return Build(name);
    }

    /// <returns>False if nothing has this name.</returns>
    public static bool Build(string name)
    {
        if (_arrangements.TryGetValue(name, out var build))
            build();
        else if (Sources.Scene(name) is { } scene)
            SceneShow.Build(scene);
        else if (Sources.Figure(name) is { } figure)
            FigureShow.Build(figure);
        else
            return MatchShow.Build(name) || FightShow.Build(name) || GalleryWindow.Build(name) || EffectShow.Build(name)
                || FilmShow.Build(name) || WindowShow.Build(name);
        return true;
    }
}

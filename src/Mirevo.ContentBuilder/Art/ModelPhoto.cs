using Mirevo.Engine;
using SkiaSharp;

namespace Mirevo.ContentBuilder;

/// <summary>A figure or a scene as a picture: cells and cards show exactly what the player gets, without a drawing of its own.</summary>
/// <param name="brightness">Of a scene's light. Backdrops are made for a screen that shows it stronger.</param>
sealed class ModelPhoto(SourceFolder files, SourceFile recipe, float brightness = 1) : IPainting
{
    const string Art = "art/", Scene = ".scene";
    const float OutlineWidth = .011f, Margin = 3;
    const float Ambient = .10f;

    static readonly Vector3 _figureSun = Vector3.Normalize(new Vector3(.45f, .8f, .75f));

    public Vector2 Size { get; } = SizeOf(recipe);

    public static Vector2 SizeOf(SourceFile recipe) => IsScene(recipe) ? new Vector2(320, 180) : new Vector2(200, 230);

    public SKBitmap Paint(Vector2 size)
    {
        var model = files.Read(() => ModelRecipe.Read(files, recipe.Path[Art.Length..]));
        var film = new Film((int)MathF.Round(size.X), (int)MathF.Round(size.Y));
        files.Read(() => IsScene(recipe) ? TakeScene(film, model) : TakeFigure(film, model));
        return film.Develop();
    }

    public void Dispose() { }

    static bool IsScene(SourceFile recipe) => recipe.Path.EndsWith(Scene, StringComparison.Ordinal);

    /// <summary>
    /// From the front, a little from above and from the side of the free hand. What is flat, such as a cloud to stand on, is looked down
    /// on, or only its edge would be seen.
    /// </summary>
    static bool TakeFigure(Film film, ModelRecipe model)
    {
        var mesh = model.BuildMesh(Detail.High);
        var size = mesh.Bounds.Size;
        var turn = Matrix4x4.CreateRotationY(-.32f) * Matrix4x4.CreateRotationX(size.Y < size.X / 2 ? .45f : .10f);
        var seen = mesh.Positions.Select(point => Vector3.Transform(point, turn)).ToArray();
        var (least, most) = (seen.Aggregate(Vector3.Min), seen.Aggregate(Vector3.Max));
        var (middle, room) = ((least + most) / 2, most - least);
        var scale = Math.Min((film.Width - 2 * Margin) / room.X, (film.Height - 2 * Margin) / room.Y);
        var light = new Lighting(_figureSun, new Vector3(.80f, .72f, .58f), new Vector3(.66f, .69f, .76f), new Vector3(.50f, .47f, .48f),
            new Vector3(.30f, .26f, .18f));
        film.Take(mesh, light, Vector3.UnitZ, OutlineWidth, point =>
        {
            var place = Vector3.Transform(point, turn);
            return new Vector3(film.Width / 2f - (place.X - middle.X) * scale, film.Height / 2f - (place.Y - middle.Y) * scale, -place.Z);
        }, normal => Vector3.TransformNormal(normal, turn));
        return true;
    }

    /// <summary>"back top bottom", and further colours after their shares of the height.</summary>
    static Func<float, Color> SkyOf(RecipeLine line)
    {
        var stops = new List<(float Share, Color Color)> { (0, Palette.Of(line[1])), (1, Palette.Of(line[2])) };
        for (var i = 3; i < line.Count; i += 2)
            stops.Insert(stops.Count - 1, (line.Number(i), Palette.Of(line[i + 1])));
        return height =>
        {
            var below = stops.FindIndex(1, stop => stop.Share >= height);
            var (above, next) = (stops[below - 1], stops[below]);
            return Color.Lerp(above.Color, next.Color, (height - above.Share) / Math.Max(1e-6f, next.Share - above.Share));
        };
    }

    /// <summary>As the scene itself wants to be seen, with its own light and sky.</summary>
    bool TakeScene(Film film, ModelRecipe model)
    {
        var (camera, sun, air) = (model.Values["camera"], model.Values["sun"], model.Values["air"]);
        var eye = camera.Vector(1) * new Vector3(1, .80f, 1);
        var ahead = Vector3.Normalize(camera.Vector(4) + new Vector3(0, 0, .5f) - eye);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ahead));
        var up = Vector3.Cross(ahead, right);
        var zoom = film.Height / 2f / MathF.Tan(camera.Number(7) / 360 * MathF.PI);
        film.Fill(SkyOf(model.Values["back"]));
        var light = new Lighting(Vector3.Normalize(sun.Vector(4)), sun.Vector(1) * (.46f * brightness),
            (air.Vector(1) * .8f + new Vector3(Ambient)) * brightness, (air.Vector(4) + new Vector3(Ambient)) * brightness, Vector3.Zero);
        film.Take(model.BuildMesh(Detail.Middle), light, -ahead, 0, Project, static normal => normal);
        foreach (var (figure, place) in model.BuildFigures(Detail.High))
            film.Take(figure, light, Vector3.Normalize(eye - place.Translation), OutlineWidth,
                point => Project(Vector3.Transform(point, place)),
                normal => Vector3.Normalize(Vector3.TransformNormal(normal, place)));
        foreach (var line in model.Values.Values.Where(line => line[0] == "glow"))
            film.Glow(Project(line.Vector(2)), zoom * line.Number(6) / Vector3.Dot(line.Vector(2) - eye, ahead),
                Palette.Of(line[5]).WithAlpha(line.Number(7)), line.Has("flat") ? float.PositiveInfinity : line.Number(6) / 6);
        return true;

        Vector3 Project(Vector3 point)
        {
            var way = point - eye;
            var far = Vector3.Dot(way, ahead) is >= .3f and var seen ? seen : float.NaN;
            return new Vector3(film.Width / 2f + Vector3.Dot(way, right) * zoom / far,
                film.Height / 2f - Vector3.Dot(way, up) * zoom / far, far);
        }
    }
}

namespace Mirevo.Desktop;

/// <summary>Close-ups of figures.</summary>
static class FigureShow
{
    const int Columns = 13;

    public static void Build(Node template)
    {
        LightUp();
        var figure = template.Copy();
        figure.Angles = new Vector3(0, 200, 0);
        var body = figure.GetBelow<SkinRenderer>()!;
        var bounds = body.SharedMesh!.Bounds.Transformed(body.Node.Matrix);
        var size = Math.Max(bounds.Max.Y, bounds.Size.X); // chests are wide
        Look(new Vector3(0, .68f, -2.1f) * size, new Vector3(0, .48f * bounds.Max.Y, 0), 34);
    }

    /// <summary>All figures in rows.</summary>
    public static void BuildAll()
    {
        LightUp();
        var names = Sources.Names("art/models", ".model").ToList();
        for (var i = 0; i < names.Count; i++)
        {
            var figure = SceneShow.Add(names[i], new Vector3((i % Columns - Columns / 2) * 1.35f, -i / Columns * 1.75f, 0), 195);
            figure.Name = names[i];
        }
        Look(new Vector3(0, -3.7f, -34), new Vector3(0, -4.4f, 0), 20);
    }

    static void LightUp()
    {
        RenderSettings.Fog = false;
        var sun = new Node("sun") { Forward = -new Vector3(-.55f, 1, -.75f) }.Add<Light>();
        sun.Color = new Color(1.42f, 1.10f, .66f);
    }

    static void Look(Vector3 from, Vector3 at, float angle)
    {
        var camera = new Node("camera") { Position = from }.Add<Camera>();
        camera.Node.LookAt(at);
        camera.ViewAngle = angle;
    }
}

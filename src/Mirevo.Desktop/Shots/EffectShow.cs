namespace Mirevo.Desktop;

/// <summary>An effect on figures, at five points in time from left to right.</summary>
static class EffectShow
{
    const int Moments = 5;
    const float Distance = 1.7f;
    const string Light = "light";

    /// <param name="name">
    /// Optionally followed by a colon and a race or rank, such as "hit_magic:emberkin"; then by ":light" for its lighter form.
    /// </param>
    /// <returns>False if there is no such effect.</returns>
    public static bool Build(string name)
    {
        var parts = name.Split(':');
        if (!Sources.Effects.Has(parts[0]))
            return false;
        var scene = SceneShow.Build(Sources.Scene("Scene_3_0")!);
        var camera = scene.Find("camera")!.Get<Camera>()!;
        camera.Node.Position = new Vector3(0, 7.4f, -7.6f);
        camera.Node.LookAt(new Vector3(0, .3f, 0));
        for (var i = 0; i < Moments; i++)
            Add(parts, i);
        return true;
    }

    static void Add(string[] name, int moment)
    {
        var (tone, isLight) = (name.Skip(1).FirstOrDefault(static part => part != Light) ?? "", name.Contains(Light));
        var place = new Vector3((moment - Moments / 2) * Distance, 0, 0);
        var figure = SceneShow.Add("h057", place, 0);
        var recipe = Sources.Effects.Get(name[0], tone, isLight);
        var node = new Node("effect", Sources.Socket(figure, recipe.Socket) ?? figure);
        var particles = node.Add<Particles>();
        (particles.Library, particles.Effect, particles.Tone, particles.IsLight) = (Sources.Effects, name[0], tone, isLight);
        particles.FarEnd = place + new Vector3(0, .6f, 2.4f);
        particles.Simulate((moment + .5f) / Moments * recipe.Time);
        particles.Pause();
    }
}

namespace Mirevo.Engine;

public static partial class Scenes
{
    static readonly List<Node> _loaded = [];

    /// <summary>Brings a packaged scene into the game. It is a tree of its own, named like the scene.</summary>
    public static Node? Load(Node? template, SceneMode mode)
    {
        if (template == null)
            return null;
        if (mode == SceneMode.Single)
            while (_loaded.Count > 0)
                End(_loaded[^1]);
        var scene = template.Copy();
        scene.Name = template.Name;
        _loaded.Add(scene);
        return scene;
    }

    /// <summary>The scene of that name, in any case, that was loaded last.</summary>
    public static Node? Loaded(string name) =>
        _loaded.FindLast(scene => scene != null && scene.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>False when no scene of that name is loaded.</summary>
    public static bool Unload(string name)
    {
        if (Loaded(name) is not { } scene)
            return false;
        End(scene);
        return true;
    }

    static void End(Node scene)
    {
        _loaded.Remove(scene);
        scene.DestroyNow();
    }
}

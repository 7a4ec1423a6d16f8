namespace Mirevo.Engine;

public static partial class Scenes
{
    static readonly Dictionary<string, Node> loaded = [];

    /// <summary>Finds the tree of a scene by its name. Whoever loads the game's content sets it.</summary>
    public static Func<string, Node?> Opener { get; set; } = static _ => null;

    public static IEnumerable<string> Loaded => loaded.Keys;

    /// <summary>Brings a scene into the game as one object that is named like it.</summary>
    /// <param name="added">Beside those that are there; otherwise they end first.</param>
    /// <returns>Null, after a line in the log, when there is no such scene.</returns>
    public static Node? Load(string name, bool added = false)
    {
        if (Opener(name) is not { } template)
        {
            Log.Error($"There is no scene '{name}'.");
            return null;
        }
        if (!added)
            foreach (var other in loaded.Keys.ToArray()) Unload(other);
        Unload(name);
        var root = template.Copy();
        root.Name = name;
        return loaded[name] = root;
    }

    /// <summary>The same in the next frame, for routines: whatever waits may be drawn once before.</summary>
    public static Wait LoadSoon(string name, bool added = false) => new SceneLoad(name, added);

    public static void Unload(string name)
    {
        if (loaded.Remove(name, out var root)) root.DestroyNow();
    }

    sealed class SceneLoad(string name, bool added) : Wait
    {
        bool isDone;

        public override bool KeepWaiting
        {
            get
            {
                if (!isDone) Load(name, added);
                isDone = true;
                return false;
            }
        }
    }
}

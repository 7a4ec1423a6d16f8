namespace Mirevo.Engine;

/// <summary>Begins a tree of scene objects outside the game: nothing in it ever wakes, it only serves for copies.</summary>
public static class TemplateTree
{
    public static RectNode NewRect(string name) => new(name, null, inGame: false);

    public static Node New(string name) => new(name, null, inGame: false);
}

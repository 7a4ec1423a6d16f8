namespace Mirevo.Engine;

/// <summary>A fault in a recipe. The message begins with its place, as editors and the build understand it.</summary>
public sealed class RecipeException(string file, int line, string text) : Exception($"{file}({line}): {text}")
{
    public string File => file;
    public int Line => line;

    /// <summary>The message without the place.</summary>
    public string Text => text;
}

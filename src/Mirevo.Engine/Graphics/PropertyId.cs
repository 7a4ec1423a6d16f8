namespace Mirevo.Engine;

/// <summary>
/// Name of a value that programs read. A text becomes one by itself; code that runs each frame keeps it in a static field,
/// so that nothing is looked up by text while drawing.
/// </summary>
public readonly record struct PropertyId
{
    static readonly Dictionary<string, int> numbers = [];
    static readonly List<string> names = [];

    readonly int number;

    public PropertyId(string name)
    {
        if (numbers.TryGetValue(name, out number))
            return;
        numbers.Add(name, number = names.Count);
        names.Add(name);
    }

    public static implicit operator PropertyId(string name) => new(name);

    public override string ToString() => names[number];
}

namespace Mirevo.Engine;

/// <summary>
/// Name of a value that programs read. A text becomes one by itself; code that runs each frame keeps it in a static field,
/// so that nothing is looked up by text while drawing.
/// </summary>
public readonly record struct PropertyId
{
    static readonly Dictionary<string, int> _numbers = [];
    static readonly List<string> _names = [];

    readonly int _number;

    public PropertyId(string name)
    {
        if (_numbers.TryGetValue(name, out _number))
            return;
        _numbers.Add(name, _number = _names.Count);
        _names.Add(name);
    }

    public static implicit operator PropertyId(string name) => new(name);

    public override string ToString() => _names[_number];
}

namespace Mirevo.ContentBuilder;

/// <summary>An element of a window file. It remembers which attributes were read: whatever is left over is a mistake.</summary>
sealed class TemplateElement(string name, SourceFile file, int line)
{
    readonly Dictionary<string, string> _attributes = [];
    readonly HashSet<string> _taken = [];

    public string Name => name;
    public SourceFile File => file;
    public int Line => line;
    public List<TemplateElement> Children { get; private init; } = [];

    /// <summary>Also those that were read.</summary>
    public IReadOnlyDictionary<string, string> Attributes => _attributes;

    public IEnumerable<string> LeftOver => _attributes.Keys.Where(key => !_taken.Contains(key));

    /// <summary>The use of the shared widget that brought the element in.</summary>
    TemplateElement? User { get; init; }

    /// <summary>Inside a widget the fault is shown where a window uses it: there it can be mended more often than not.</summary>
    public SourceException Fault(string code, string text)
        => User is null
            ? file.Fault(line, code, text) : User.Fault(code, $"{text} (in the widget '{User.Name}', line {line} of {file.Path})");

    /// <summary>An empty value is as good as none: widgets have parameters that may stay open.</summary>
    public void Set(string key, string value)
    {
        if (value.Length > 0)
            _attributes[key] = value;
        else
            _attributes.Remove(key);
    }

    public string? Take(string key)
    {
        _taken.Add(key);
        return _attributes.GetValueOrDefault(key);
    }

    public string Need(string key) => Take(key) ?? throw Fault("UI102", $"<{name}> needs the attribute '{key}'");

    public bool TakeFlag(string key, bool other = false) => Take(key) is { } text ? FieldValues.Flag(text, this) : other;

    public float[] TakeNumbers(string key, int count, float[] other) =>
        Take(key) is { } text ? FieldValues.Numbers(text, count, this) : other;

    /// <param name="change">Makes the value of each attribute of the copy.</param>
    public TemplateElement Copy(TemplateElement user, Func<string, string> change)
    {
        var copy = new TemplateElement(name, file, line) { User = user };
        foreach (var (key, value) in _attributes)
            copy.Set(key, change(value));
        copy.Children.AddRange(Children.Select(child => child.Copy(user, change)));
        return copy;
    }
}

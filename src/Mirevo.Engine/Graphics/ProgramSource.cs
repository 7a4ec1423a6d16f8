using System.Globalization;
using System.Text.RegularExpressions;

namespace Mirevo.Engine;

/// <summary>
/// Text of a vertex and a fragment program. Values whose names begin with "_" or that have a first value in the text belong to
/// materials; all others are set by the engine's code that draws.
/// </summary>
sealed partial class ProgramSource
{
    static readonly Dictionary<(string, string), ProgramSource> _known = [];

    GpuProgram? _program;

    ProgramSource(string vertexName, string fragmentName)
    {
        (Name, Vertex, Fragment) = ($"{vertexName} + {fragmentName}", Read(vertexName + ".vert"), Read(fragmentName + ".frag"));
        foreach (Match line in Declaration().Matches(Vertex + Fragment))
        {
            var (name, value) = (line.Groups["name"].Value, line.Groups["value"].Value);
            if (name[0] != '_' && value == "")
                continue;
            Has.Add(name);
            if (value != "")
                FirstValues.Set(name, ValueOf(value));
        }
    }

    public string Name { get; }
    public string Vertex { get; }
    public string Fragment { get; }

    /// <summary>What materials may set.</summary>
    public HashSet<PropertyId> Has { get; } = [];

    public ValueTable FirstValues { get; } = new();

    /// <summary>Compiled when it is first drawn with.</summary>
    public GpuProgram Program => _program is { IsStale: false } ? _program : _program = new GpuProgram(this);

    public static ProgramSource Of(string vertexName, string fragmentName)
    {
        if (!_known.TryGetValue((vertexName, fragmentName), out var source))
            _known[(vertexName, fragmentName)] = source = new ProgramSource(vertexName, fragmentName);
        return source;
    }

    static string Read(string file)
    {
        using var stream = typeof(ProgramSource).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException($"The engine has no program {file}.");
        return new StreamReader(stream).ReadToEnd();
    }

    /// <summary>"vec4(1, 1, 0, 0)", "vec4(1)" or "0.5".</summary>
    static Vector4 ValueOf(string text)
    {
        var numbers = text[(text.IndexOf('(') + 1)..].TrimEnd(')').Split(',');
        var value = new Vector4(float.Parse(numbers[0], CultureInfo.InvariantCulture));
        for (var i = 1; i < numbers.Length; i++)
            value[i] = float.Parse(numbers[i], CultureInfo.InvariantCulture);
        return value;
    }

    [GeneratedRegex(@"^uniform\s+\w+\s+(?<name>\w+)(\[\d+\])?\s*(=\s*(?<value>[^;]+))?;", RegexOptions.Multiline)]
    private static partial Regex Declaration();
}

namespace Mirevo.Engine;

/// <summary>A named way of drawing: one of the engine's few programs with first values, a draw state and a place in the order.</summary>
public sealed class Shader : EngineObject
{
    /// <summary>
    /// Queues of <see cref="Queue"/>. Below <see cref="SeeThrough"/> near things are drawn first, from there on far ones.
    /// </summary>
    public const int Background = 1000, Solid = 2000, SeeThrough = 2500, Blended = 3000, Overlay = 4000;

    static readonly ProgramSource _figure = ProgramSource.Of("figure", "figure"), _sunlit = ProgramSource.Of("figure", "sunlit");

    readonly string _vertexName, _fragmentName;
    ProgramSource? _source;

    internal Shader(string name, string program, DrawState state, int queue, params ReadOnlySpan<(string Name, Vector4 Value)> values)
        : this(name, program, program, state, queue, values) { }

    internal Shader(string name, string vertexName, string fragmentName, DrawState state, int queue,
        params ReadOnlySpan<(string Name, Vector4 Value)> values)
    {
        Name = name;
        (_vertexName, _fragmentName, State, Queue) = (vertexName, fragmentName, state, queue);
        foreach (var (key, value) in values)
            Values.Set(key, value);
    }

    public DrawState State { get; }

    /// <summary>The one step of a picture program that adds to what is there; −1 none.</summary>
    internal int AddingPass { get; init; } = -1;

    /// <summary>Looks different in each frame though nobody changes its values.</summary>
    internal bool IsMoving { get; init; }

    /// <summary>Place in the order of drawing for materials that have none of their own.</summary>
    public int Queue { get; }

    /// <summary>Values that hold for all programs where neither material nor block has them.</summary>
    internal static ValueTable Globals { get; } = new();

    internal ValueTable Values { get; } = new();

    internal ProgramSource Source => _source ??= ProgramSource.Of(_vertexName, _fragmentName);

    /// <summary>The same values with the light of figures; for programs that show no light, their own.</summary>
    internal ProgramSource FigureSource(bool isShaded) => _fragmentName == "lit" ? isShaded ? _sunlit : _figure : Source;

    /// <summary>Null for a name that nothing has.</summary>
    public static Shader? Find(string name) => ShaderList.All.GetValueOrDefault(name);

    public static void SetGlobal(PropertyId id, Vector4 value) => Globals.Set(id, value);

    public static void SetGlobal(PropertyId id, Texture? value) => Globals.Set(id, value);

    /// <summary>Whether the program reads a value of this name.</summary>
    public bool Has(PropertyId id) => Source.Has.Contains(id);

    internal Vector4 FirstValue(PropertyId id)
        => Values.TryGet(id, out var value, out _) || Source.FirstValues.TryGet(id, out value, out _) ? value : default;
}

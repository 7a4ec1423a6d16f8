using Mirevo.BindGen.Model;

namespace Mirevo.BindGen;

/// <summary>What the types of one module are called on each side of the boundary.</summary>
sealed class Types(Description description, ModuleDescription module)
{
    static readonly Dictionary<string, (string Boundary, string Client)> _simple = new()
    {
        ["void"] = ("void", "void"),
        ["int"] = ("int", "int"),
        ["uint"] = ("uint", "uint"),
        ["ulong"] = ("ulong", "ulong"),
        ["byte"] = ("byte", "byte"),
        ["float"] = ("float", "float"),
        ["char"] = ("byte", "char"),
        ["bool"] = ("int", "bool"),
        ["string"] = ("nint", "string?"),
        ["wstring"] = ("nint", "string?"),
        ["ptr"] = ("nint", "nint"),
        ["fn_text"] = ("nint", "nint"),
    };

    static readonly HashSet<string> _keywords =
        ["base", "event", "fixed", "in", "is", "lock", "object", "out", "params", "ref", "string", "this"];

    readonly Dictionary<string, Record> _records = module.Records.ToDictionary(record => record.Name);
    readonly Dictionary<string, Class> _classes = module.Classes.ToDictionary(type => type.Name);
    readonly Dictionary<string, Container> _containers = module.Containers.ToDictionary(container => container.Name);

    /// <summary>A name as C# accepts it.</summary>
    public static string Id(string name) => _keywords.Contains(name) ? "@" + name : name;

    public bool IsEnum(string type) => description.Enums.ContainsKey(type);
    public bool IsClass(string type) => _classes.ContainsKey(type);
    public bool IsObject(string type) => !_simple.ContainsKey(type) && !IsEnum(type);
    public static bool IsText(string type) => type is "string" or "wstring";
    public Record? Record(string type) => _records.GetValueOrDefault(type);
    public Container? Container(string type) => _containers.GetValueOrDefault(type);

    /// <summary>As the client's entry functions pass it: addresses without a type.</summary>
    public string Boundary(string type) => _simple.TryGetValue(type, out var names) ? names.Boundary : IsEnum(type) ? "int" : "nint";

    /// <summary>As the rest of the client sees it.</summary>
    public string Client(string type) => _simple.TryGetValue(type, out var names) ? names.Client : type;

    /// <summary>As a field in the module's memory.</summary>
    public string Stored(string type)
    {
        if (type == "string")
            return "NativeList<byte>";
        if (!IsObject(type))
            return Boundary(type);
        if (IsClass(type))
            return Struct(type) + "*";
        if (Container(type) is not { IsArray: false } container)
            return Struct(type);
        var element = Stored(container.Element);
        return container.IsMap ? $"NativeMap<{container.Key}, {element}>" : $"NativeList<{element}>";
    }

    /// <summary>As the module's entries receive it: typed pointers.</summary>
    public string Passed(string type) =>
        !IsObject(type) ? Boundary(type) : IsClass(type) ? Struct(type) + "*" : Stored(type) + "*";

    /// <summary>As the code behind the module's entries receives it.</summary>
    public string Managed(string type) => type == "bool" ? "bool" : IsText(type) ? "string?" : Passed(type);

    public static string Struct(string type) => "Native" + char.ToUpperInvariant(type[0]) + type[1..];
}

using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Mirevo.Engine;

/// <summary>
/// Finds classes by what they are derived from or marked with. It reads the program's metadata and loads only what it finds: whoever looks
/// through all types of an assembly loads them, which takes long, and they stay loaded.
/// </summary>
public static unsafe class TypeSearch
{
    /// <param name="Derived">Names of types, each with those that are directly derived from it.</param>
    /// <param name="Marked">Names of attributes, each with the types that have it themselves.</param>
    sealed record Index(Dictionary<string, int> Rows, ILookup<string, string> Derived, ILookup<string, string> Marked);

    static readonly Dictionary<Assembly, Index> _known = [];

    /// <summary>All classes and interfaces in some assemblies that are a <paramref name="type"/>; also abstract and generic ones.</summary>
    public static IEnumerable<Type> Derived(Type type, params Assembly[] places) =>
        Load(places, Below([type.FullName!], [type.Assembly, .. places]));

    /// <summary>Those with the attribute or one derived from it, and all that are derived from them.</summary>
    public static IEnumerable<Type> Marked(Type attribute, params Assembly[] places)
    {
        Assembly[] all = [attribute.Assembly, .. places];
        var marks = Below([attribute.FullName!], all);
        return Load(places, Below(all.SelectMany(assembly => marks.SelectMany(mark => IndexOf(assembly).Marked[mark])), all));
    }

    /// <param name="name">Without namespace.</param>
    public static IEnumerable<Type> Named(string name, params Assembly[] places) =>
        Load(places, [.. places.SelectMany(place => IndexOf(place).Rows.Keys).Where(full => full.EndsWith(name, StringComparison.Ordinal)
            && (full.Length == name.Length || full[^(name.Length + 1)] is '.' or '+'))]);

    /// <summary>The names and those of all types derived from them.</summary>
    static HashSet<string> Below(IEnumerable<string> names, Assembly[] places)
    {
        var found = names.ToHashSet();
        var waiting = new Queue<string>(found);
        while (waiting.TryDequeue(out var name))
            foreach (var place in places)
                foreach (var next in IndexOf(place).Derived[name])
                    if (found.Add(next))
                        waiting.Enqueue(next);
        return found;
    }

    static IEnumerable<Type> Load(Assembly[] places, HashSet<string> names)
    {
        foreach (var place in places)
            foreach (var row in names.Select(name => IndexOf(place).Rows.GetValueOrDefault(name)).Where(static row => row > 0).Order())
                yield return place.ManifestModule.ResolveType(MetadataTokens.GetToken(MetadataTokens.TypeDefinitionHandle(row)));
    }

    static Index IndexOf(Assembly assembly)
    {
        lock (_known)
            return _known.TryGetValue(assembly, out var index) ? index : _known[assembly] = Read(assembly);
    }

    static Index Read(Assembly assembly)
    {
        if (!assembly.TryGetRawMetadata(out var bytes, out var length))
            throw new ArgumentException($"{assembly.GetName().Name} has no metadata to search.");
        var reader = new MetadataReader(bytes, length);
        var rows = new Dictionary<string, int>();
        List<(string Name, string Type)> derived = [], marked = [];
        foreach (var handle in reader.TypeDefinitions)
        {
            var (type, name) = (reader.GetTypeDefinition(handle), NameOf(reader, handle));
            rows[name] = MetadataTokens.GetRowNumber(handle);
            if (!type.BaseType.IsNil)
                derived.Add((NameOf(reader, type.BaseType), name));
            foreach (var implemented in type.GetInterfaceImplementations())
                derived.Add((NameOf(reader, reader.GetInterfaceImplementation(implemented).Interface), name));
            foreach (var mark in type.GetCustomAttributes())
                marked.Add((NameOf(reader, ClassOf(reader, reader.GetCustomAttribute(mark).Constructor)), name));
        }
        return new Index(rows, derived.ToLookup(static pair => pair.Name, static pair => pair.Type),
            marked.ToLookup(static pair => pair.Name, static pair => pair.Type));
    }

    static EntityHandle ClassOf(MetadataReader reader, EntityHandle constructor) => constructor.Kind == HandleKind.MethodDefinition
        ? reader.GetMethodDefinition((MethodDefinitionHandle)constructor).GetDeclaringType()
        : reader.GetMemberReference((MemberReferenceHandle)constructor).Parent;

    /// <summary>As <see cref="Type.FullName"/> has it; of a closed generic type that of the open one.</summary>
    static string NameOf(MetadataReader reader, EntityHandle handle)
    {
        switch (handle.Kind)
        {
            case HandleKind.TypeDefinition:
                var own = reader.GetTypeDefinition((TypeDefinitionHandle)handle);
                return Join(own.GetDeclaringType(), own.Namespace, own.Name);
            case HandleKind.TypeReference:
                var other = reader.GetTypeReference((TypeReferenceHandle)handle);
                var outer = other.ResolutionScope.Kind == HandleKind.TypeReference ? other.ResolutionScope : default;
                return Join(outer, other.Namespace, other.Name);
            default:
                var signature = reader.GetBlobReader(reader.GetTypeSpecification((TypeSpecificationHandle)handle).Signature);
                return signature.ReadSignatureTypeCode() == SignatureTypeCode.GenericTypeInstance && signature.ReadByte() > 0
                    ? NameOf(reader, signature.ReadTypeHandle()) : "";
        }

        string Join(EntityHandle around, StringHandle space, StringHandle name) =>
            !around.IsNil ? $"{NameOf(reader, around)}+{reader.GetString(name)}"
            : space.IsNil ? reader.GetString(name) : $"{reader.GetString(space)}.{reader.GetString(name)}";
    }
}

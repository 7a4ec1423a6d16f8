/*
 * Generates the part of a proxy that makes a native container usable as a .NET collection.
 * Interfaces gives the base list for the declaration; Write then emits a method for each native
 * entry of the container's family, followed by fixed members that are built on those methods. The
 * fixed text calls names such as size, getitem, setitem and Add, so the family's entries must
 * yield them or the generated code will not compile. ProxyWriter does the writing of the single
 * methods and constructors.
 */
using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Client;

/// <summary>
/// Writes what a container's proxy has beyond any other: a method per entry, and around them the shape of a list, an array or a
/// dictionary.
/// </summary>
sealed class ContainerProxyWriter(Description description, ProxyWriter proxies, string table, Types types)
{
    public string Interfaces(Container container)
    {
        var element = types.Client(container.Element);
        if (container.IsMap)
            return $"IDictionary<{container.Key}, {element}>, IDisposable";
        // Only containers that hold values offer IList; others can just be enumerated.
        // INativeItems is there in both cases, for the shared helpers to work on.
        return $"{(container.HoldsValues ? "IList" : "IEnumerable")}<{element}>, INativeItems<{element}>, IDisposable";
    }

    public void Write(CodeWriter code, Container container)
    {
        foreach (var entry in description.ContainerFamilies[container.Family])
            Member(code, container, entry);
        // Calls the size method that the loop above has written from the family's entries.
        code.Line("public readonly int Count => (int)size();");
        if (container.IsMap)
            Dictionary(code, container);
        else
            Items(code, container);
    }

    void Member(CodeWriter code, Container container, ContainerEntry entry)
    {
        // Family entries are templates; this gives the function for the container at hand.
        var function = entry.For(container);
        // Cuts the overload suffix and the container prefix: "{C}_getitem__1" becomes "getitem".
        // In "new_{C}" no underscore follows the placeholder, so the name stays whole and is
        // recognised below.
        var name = entry.Entry.Split("__")[0].Replace("{C}_", "");
        if (name is "new_{C}")
        {
            // The first form is every proxy's own.
            if (function.Args.Length > 0)
                proxies.Constructor(code, container.Name, function);
        }
        else if (name is not ("delete_{C}" or "create_iterator_begin" or "get_next_key" or "destroy_iterator"))
        {
            // A function whose first argument is not the container belongs to no instance and
            // becomes static. Otherwise that argument is the proxy itself and is left out of the
            // signature: (container, index) becomes (index). Entries that get here need at least
            // one argument.
            var isStatic = function.Args[0].Type != container.Name;
            var own = function with { Args = isStatic ? function.Args : function.Args[1..] };
            proxies.Method(code, name, own, isStatic);
        }
    }

    /// <summary>Vectors and fixed arrays.</summary>
    void Items(CodeWriter code, Container container)
    {
        var (name, element) = (container.Name, types.Client(container.Element));
        // In these literals double braces are filled in now, while single ones go into the
        // generated code. Indexing passes straight to getitem and setitem, and the short CopyTo
        // forms all lead to the one with four arguments, so copying has a single place in
        // NativeItems.
        code.Line($$"""
            public readonly {{element}} this[int index] { get => getitem(index); set => setitem(index, value); }
            public readonly void CopyTo({{element}}[] array) => CopyTo(0, array, 0, Count);
            public readonly void CopyTo({{element}}[] array, int arrayIndex) => CopyTo(0, array, arrayIndex, Count);
            public readonly void CopyTo(int index, {{element}}[] array, int arrayIndex, int count) =>
                NativeItems.CopyTo(this, index, array, arrayIndex, count);
            public readonly {{name}}Enumerator GetEnumerator() => new(this);
            readonly IEnumerator<{{element}}> IEnumerable<{{element}}>.GetEnumerator() => GetEnumerator();
            readonly IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
            public sealed class {{name}}Enumerator({{name}} collection) : NativeItemCursor<{{element}}>(collection);
            """);
        // The two kinds differ in how they are filled. An array leaves copying a sequence to
        // NativeItems.Fill, while a vector starts from the nint constructor and calls Add per
        // item, keeping the order. The generic constructor casts to IEnumerable so that the null
        // check is written once. Setting Capacity below Count throws: with 5 items, 3 is refused
        // and 8 calls reserve(8).
        code.Line(container.IsArray
            ? $$"""
            public readonly bool IsEmpty => empty();
            public {{name}}(IEnumerable c)
            {
                ArgumentNullException.ThrowIfNull(c);
                this = new((nint)0);
                NativeItems.Fill<{{element}}>(this, c);
            }
            """
            : $$"""
            public readonly int Capacity
            {
                get => (int)capacity();
                set { if (value < Count) throw new ArgumentOutOfRangeException("Capacity"); reserve((uint)value); }
            }
            public readonly bool IsFixedSize => false;
            public readonly bool IsReadOnly => false;
            public readonly bool IsSynchronized => false;
            public readonly {{element}}[] ToArray() { var array = new {{element}}[Count]; CopyTo(array); return array; }
            // Takes [a, b] too, which would else become a vector without a native object.
            [System.Runtime.CompilerServices.OverloadResolutionPriority(1)]
            public {{name}}(ReadOnlySpan<{{element}}> items) : this((nint)0) { foreach (var item in items) Add(item); }
            public {{name}}(IEnumerable<{{element}}> c) : this((IEnumerable)c) { }
            public {{name}}(IEnumerable c)
            {
                ArgumentNullException.ThrowIfNull(c);
                this = new((nint)0);
                foreach ({{element}} item in c) Add(item);
            }
            """);
    }

    /// <summary>
    /// Besides the indexer's getitem and setitem, the text relies on ContainsKey, Add and Remove by
    /// key from the family's entries; the forms that take a pair only unpack it and call those.
    /// </summary>
    void Dictionary(CodeWriter code, Container container)
    {
        var (name, key, value) = (container.Name, container.Key, types.Client(container.Element));
        var pair = $"KeyValuePair<{key}, {value}>";
        // Keys takes exactly Count keys from the native iterator, as the loop has no other end
        // mark. The iterator entries get no proxy methods, so they are called through the entry
        // table. For an empty map the list has capacity 0 and returns before an iterator is
        // created. Keys and Values are new lists, so later changes of the map do not show in them.
        // TryGetValue asks ContainsKey first, so getitem is not called for a missing key and the
        // value is then the default.
        code.Line($$"""
            public readonly {{value}} this[{{key}} key] { get => getitem(key); set => setitem(key, value); }
            public readonly bool IsReadOnly => false;
            public readonly ICollection<{{key}}> Keys
            {
                get
                {
                    var keys = new List<{{key}}>(Count);
                    if (keys.Capacity == 0) return keys;
                    var iterator = {{table}}.{{name}}_create_iterator_begin(swigCPtr);
                    for (var left = Count; left > 0; left--) keys.Add({{table}}.{{name}}_get_next_key(swigCPtr, iterator));
                    {{table}}.{{name}}_destroy_iterator(swigCPtr, iterator);
                    return keys;
                }
            }
            public readonly ICollection<{{value}}> Values
            {
                get { var values = new List<{{value}}>(); foreach (var pair in this) values.Add(pair.Value); return values; }
            }
            public readonly bool TryGetValue({{key}} key, out {{value}} value)
            {
                var found = ContainsKey(key);
                value = found ? this[key] : default;
                return found;
            }
            public readonly void Add({{pair}} item) => Add(item.Key, item.Value);
            public readonly bool Remove({{pair}} item) => Remove(item.Key);
            public readonly bool Contains({{pair}} item) => TryGetValue(item.Key, out var value) && value.Equals(item.Value);
            public readonly void CopyTo({{pair}}[] array) => CopyTo(array, 0);
            public readonly void CopyTo({{pair}}[] array, int arrayIndex) => NativeItems.CopyTo(this, array, arrayIndex);
            public readonly {{name}}Enumerator GetEnumerator() => new(this);
            readonly IEnumerator<{{pair}}> IEnumerable<{{pair}}>.GetEnumerator() => GetEnumerator();
            readonly IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
            public sealed class {{name}}Enumerator({{name}} map) : NativeMapCursor<{{key}}, {{value}}>(map);
            """);
    }
}

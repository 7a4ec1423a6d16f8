using Mirevo.BindGen.Model;

namespace Mirevo.BindGen.Client;

/// <summary>Writes what a container's proxy has beyond any other: the operations of a list, an array or a dictionary.</summary>
sealed class ContainerProxyWriter(string table, string check, Types types)
{
    public string Interfaces(Container container)
    {
        var element = types.Client(container.Element);
        var list = container.HoldsValues ? $"IList<{element}>" : $"IEnumerable<{element}>";
        return container.IsMap
            ? $"IDictionary<{container.Key}, {element}>, IDisposable"
            : $"{list}, INativeItems<{element}>, IDisposable";
    }

    public void Write(CodeWriter code, Container container)
    {
        var name = container.Name;
        var values = container.HoldsValues;
        var element = types.Client(container.Element);

        // Values cross as they are, records by address: read ones stay the container's, copied ones become the caller's.
        string Give(string value) => values ? value : value + ".swigCPtr";
        string Borrow(string value) => values ? value : $"new {element}({value}, false)";
        string Own(string value) => values ? value : $"new {element}({value}, true)";

        code.Line($"public {name}({name} other) : this({table}.new_{name}__SWIG_1(other.swigCPtr), true) => {check};");
        code.Line($"public readonly int Count => (int){table}.{name}_size(swigCPtr);");

        if (container.IsMap)
        {
            var setCheck = values ? "" : $" {check};";
            code.Line($$"""
                public readonly bool empty => {{table}}.{{name}}_empty(swigCPtr);
                public readonly bool IsReadOnly => false;
                public readonly ICollection<{{container.Key}}> Keys => keys();
                public readonly ICollection<{{element}}> Values { get { var values = new List<{{element}}>(); foreach (var pair in this) values.Add(pair.Value); return values; } }
                public readonly {{element}} this[{{container.Key}} key]
                {
                    get { var value = {{Borrow($"{table}.{name}_getitem(swigCPtr, key)")}}; {{check}}; return value; }
                    set { {{table}}.{{name}}_setitem(swigCPtr, key, {{Give("value")}});{{setCheck}} }
                }
                public readonly bool ContainsKey({{container.Key}} key) => {{table}}.{{name}}_ContainsKey(swigCPtr, key);
                public readonly bool TryGetValue({{container.Key}} key, out {{element}} value) { var found = ContainsKey(key); value = found ? this[key] : default; return found; }
                public readonly void Add({{container.Key}} key, {{element}} value) { {{table}}.{{name}}_Add(swigCPtr, key, {{Give("value")}}); {{check}}; }
                public readonly bool Remove({{container.Key}} key) => {{table}}.{{name}}_Remove(swigCPtr, key);
                public readonly void Clear() => {{table}}.{{name}}_Clear(swigCPtr);
                public readonly void Add(KeyValuePair<{{container.Key}}, {{element}}> item) => Add(item.Key, item.Value);
                public readonly bool Remove(KeyValuePair<{{container.Key}}, {{element}}> item) => Remove(item.Key);
                public readonly bool Contains(KeyValuePair<{{container.Key}}, {{element}}> item) => TryGetValue(item.Key, out var value) && value.Equals(item.Value);
                public readonly void CopyTo(KeyValuePair<{{container.Key}}, {{element}}>[] array) => CopyTo(array, 0);
                public readonly void CopyTo(KeyValuePair<{{container.Key}}, {{element}}>[] array, int arrayIndex) => NativeItems.CopyTo(this, array, arrayIndex);
                public readonly {{name}}Enumerator GetEnumerator() => new(this);
                readonly IEnumerator<KeyValuePair<{{container.Key}}, {{element}}>> IEnumerable<KeyValuePair<{{container.Key}}, {{element}}>>.GetEnumerator() => GetEnumerator();
                readonly IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
                readonly List<{{container.Key}}> keys()
                {
                    var count = Count;
                    var keys = new List<{{container.Key}}>(count);
                    if (count == 0) return keys;
                    var iterator = {{table}}.{{name}}_create_iterator_begin(swigCPtr);
                    while (keys.Count < count) keys.Add({{table}}.{{name}}_get_next_key(swigCPtr, iterator));
                    {{table}}.{{name}}_destroy_iterator(swigCPtr, iterator);
                    return keys;
                }
                public sealed class {{name}}Enumerator({{name}} map) : NativeMapCursor<{{name}}, {{container.Key}}, {{element}}>(map);
                """);
            return;
        }

        code.Line($$"""
            public readonly {{element}} this[int index] { get => getitem(index); set => setitem(index, value); }
            public readonly {{element}} getitem(int index) { var item = {{Borrow($"{table}.{name}_getitem(swigCPtr, index)")}}; {{check}}; return item; }
            public readonly {{element}} getitemcopy(int index) { var item = {{Own($"{table}.{name}_getitemcopy(swigCPtr, index)")}}; {{check}}; return item; }
            public readonly void setitem(int index, {{element}} value) { {{table}}.{{name}}_setitem(swigCPtr, index, {{Give("value")}}); {{check}}; }
            public readonly void Reverse() => {{table}}.{{name}}_Reverse__SWIG_0(swigCPtr);
            public readonly void Reverse(int index, int count) { {{table}}.{{name}}_Reverse__SWIG_1(swigCPtr, index, count); {{check}}; }
            public readonly void CopyTo({{element}}[] array) => CopyTo(0, array, 0, Count);
            public readonly void CopyTo({{element}}[] array, int arrayIndex) => CopyTo(0, array, arrayIndex, Count);
            public readonly void CopyTo(int index, {{element}}[] array, int arrayIndex, int count) => NativeItems.CopyTo(this, index, array, arrayIndex, count);
            public readonly {{name}}Enumerator GetEnumerator() => new(this);
            readonly IEnumerator<{{element}}> IEnumerable<{{element}}>.GetEnumerator() => GetEnumerator();
            readonly IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
            public sealed class {{name}}Enumerator({{name}} collection) : NativeCursor<{{name}}, {{element}}>(collection);
            """);

        if (container.IsArray)
        {
            code.Line($$"""
                public {{name}}(IEnumerable c) { ArgumentNullException.ThrowIfNull(c); this = new((nint)0); NativeItems.Fill<{{element}}>(this, c); }
                public readonly bool IsEmpty => {{table}}.{{name}}_empty(swigCPtr);
                public readonly void Fill({{element}} value) { {{table}}.{{name}}_Fill(swigCPtr, value.swigCPtr); {{check}}; }
                public readonly void Swap({{name}} other) { {{table}}.{{name}}_Swap(swigCPtr, other.swigCPtr); {{check}}; }
                """);
            return;
        }

        code.Line($$"""
            public {{name}}(int capacity) : this({{table}}.new_{{name}}__SWIG_2(capacity), true) => {{check}};
            public {{name}}(IEnumerable c) { ArgumentNullException.ThrowIfNull(c); this = new((nint)0); foreach ({{element}} item in c) Add(item); }
            public {{name}}(IEnumerable<{{element}}> c) { ArgumentNullException.ThrowIfNull(c); this = new((nint)0); foreach (var item in c) Add(item); }
            public readonly uint size() => {{table}}.{{name}}_size(swigCPtr);
            public readonly uint capacity() => {{table}}.{{name}}_capacity(swigCPtr);
            public readonly void reserve(uint n) => {{table}}.{{name}}_reserve(swigCPtr, n);
            public readonly int Capacity { get => (int)capacity(); set { if (value < Count) throw new ArgumentOutOfRangeException("Capacity"); reserve((uint)value); } }
            public readonly bool IsFixedSize => false;
            public readonly bool IsReadOnly => false;
            public readonly bool IsSynchronized => false;
            public readonly void Add({{element}} x) { {{table}}.{{name}}_Add(swigCPtr, {{Give("x")}});{{(values ? "" : $" {check};")}} }
            public readonly void AddRange({{name}} values) { {{table}}.{{name}}_AddRange(swigCPtr, values.swigCPtr); {{check}}; }
            public readonly {{name}} GetRange(int index, int count) { var range = new {{name}}({{table}}.{{name}}_GetRange(swigCPtr, index, count), true); {{check}}; return range; }
            public readonly void Insert(int index, {{element}} x) { {{table}}.{{name}}_Insert(swigCPtr, index, {{Give("x")}}); {{check}}; }
            public readonly void InsertRange(int index, {{name}} values) { {{table}}.{{name}}_InsertRange(swigCPtr, index, values.swigCPtr); {{check}}; }
            public readonly void RemoveAt(int index) { {{table}}.{{name}}_RemoveAt(swigCPtr, index); {{check}}; }
            public readonly void RemoveRange(int index, int count) { {{table}}.{{name}}_RemoveRange(swigCPtr, index, count); {{check}}; }
            public static {{name}} Repeat({{element}} value, int count) { var copies = new {{name}}({{table}}.{{name}}_Repeat({{Give("value")}}, count), true); {{check}}; return copies; }
            public readonly void SetRange(int index, {{name}} values) { {{table}}.{{name}}_SetRange(swigCPtr, index, values.swigCPtr); {{check}}; }
            public readonly void Clear() => {{table}}.{{name}}_Clear(swigCPtr);
            public readonly {{element}}[] ToArray() { var array = new {{element}}[Count]; CopyTo(array); return array; }
            """);
        if (!values) return;

        code.Line($$"""
            public readonly bool Contains({{element}} value) => {{table}}.{{name}}_Contains(swigCPtr, value);
            public readonly int IndexOf({{element}} value) => {{table}}.{{name}}_IndexOf(swigCPtr, value);
            public readonly int LastIndexOf({{element}} value) => {{table}}.{{name}}_LastIndexOf(swigCPtr, value);
            public readonly bool Remove({{element}} value) => {{table}}.{{name}}_Remove(swigCPtr, value);
            """);
    }
}

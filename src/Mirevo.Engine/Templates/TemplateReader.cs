using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Mirevo.Engine;

/// <summary>Makes the tree of a template. It stays outside the game and is copied whenever it is used.</summary>
public sealed class TemplateReader
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> _parts = new();

    /// <summary>Bundles and assets whose absence the log knows of.</summary>
    static readonly ConcurrentDictionary<string, bool> _missed = new();

    readonly BinaryReader _source;
    readonly string[] _strings;
    readonly TemplateShape[] _shapes;
    readonly List<EngineObject> _numbered = [];
    readonly List<(Component Component, TemplateShape Shape)> _filled = [];

    TemplateReader(byte[] bytes)
    {
        _source = new BinaryReader(new MemoryStream(bytes, writable: false));
        if (_source.ReadUInt32() != TemplateWriter.Mark)
            throw new InvalidDataException("it is no template of this version: build the content again");
        _strings = new string[_source.Read7BitEncodedInt()];
        for (var i = 0; i < _strings.Length; i++)
            _strings[i] = _source.ReadString();
        _shapes = new TemplateShape[_source.Read7BitEncodedInt()];
        for (var i = 0; i < _shapes.Length; i++)
        {
            var type = TemplateTypes.Find(ReadString());
            var fields = new FieldInfo[_source.Read7BitEncodedInt()];
            for (var field = 0; field < fields.Length; field++)
                fields[field] = TemplateShape.FieldOf(type, ReadString());
            _shapes[i] = new TemplateShape(type, fields);
        }
    }

    public static Node Read(byte[] bytes)
    {
        var reader = new TemplateReader(bytes);
        var root = reader.ReadNode(null);
        foreach (var (component, shape) in reader._filled)
            reader.ReadFields(component, shape);
        return root;
    }

    /// <summary>What a plain value is made of.</summary>
    internal static FieldInfo[] PartsOf(Type type)
        => _parts.GetOrAdd(type, static type => type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic));

    Node ReadNode(Node? parent)
    {
        var isRect = _source.ReadBoolean();
        var name = ReadString();
        var node = isRect ? new RectNode(name, parent, inGame: false) : new Node(name, parent, inGame: false);
        _numbered.Add(node);
        node.Tag = ReadString();
        node.SetActive(_source.ReadBoolean());
        node.Layer = _source.ReadByte();
        var position = ReadVector();
        node.LocalRotation = new Quaternion(_source.ReadSingle(), _source.ReadSingle(), _source.ReadSingle(), _source.ReadSingle());
        node.LocalScale = ReadVector();
        if (node is RectNode rect)
        {
            rect.AnchorMin = ReadPair();
            rect.AnchorMax = ReadPair();
            rect.Pivot = ReadPair();
            var anchored = ReadPair();
            rect.SizeDelta = ReadPair();
            node.LocalPosition = position;
            rect.AnchoredPosition = anchored;
        }
        else
            node.LocalPosition = position;

        for (var left = _source.Read7BitEncodedInt(); left > 0; left--)
        {
            var shape = _shapes[_source.Read7BitEncodedInt()];
            var component = node.Add(shape.Type);
            component.Enabled = _source.ReadBoolean();
            _numbered.Add(component);
            _filled.Add((component, shape));
        }
        for (var left = _source.Read7BitEncodedInt(); left > 0; left--)
            ReadNode(node);
        return node;
    }

    void ReadFields(object target, TemplateShape shape)
    {
        foreach (var field in shape.Fields)
            field.SetValue(target, ReadValue(field.FieldType));
    }

    object? ReadValue(Type type)
    {
        if (typeof(EngineObject).IsAssignableFrom(type))
            return ReadReference(type);
        if (type == typeof(string))
            return _source.ReadBoolean() ? ReadString() : null;
        if (type.IsEnum)
            return Enum.ToObject(type, _source.Read7BitEncodedInt64());
        if (type.IsPrimitive)
            return ReadPrimitive(type);
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return _source.ReadBoolean() ? ReadValue(inner) : null;
        if (type.IsValueType)
        {
            var value = RuntimeHelpers.GetUninitializedObject(type);
            foreach (var field in PartsOf(type))
                field.SetValue(value, ReadValue(field.FieldType));
            return value;
        }

        var count = _source.Read7BitEncodedInt() - 1;
        if (count < 0)
            return null;
        if (type == typeof(Curve))
            return new Curve((CurveKey[])ReadArray(typeof(CurveKey), count));
        if (type == typeof(ColorRamp))
        {
            var colors = ((float, Color)[])ReadArray(typeof((float, Color)), count);
            return new ColorRamp(colors, ((float, float)[])ReadArray(typeof((float, float)), _source.Read7BitEncodedInt() - 1));
        }
        if (type.IsArray)
            return ReadArray(type.GetElementType()!, count);
        if (typeof(IDictionary).IsAssignableFrom(type))
            return ReadMap(type, count);
        if (typeof(IList).IsAssignableFrom(type))
            return ReadList(type, count);

        var shape = _shapes[count];
        var record = Activator.CreateInstance(shape.Type, nonPublic: true)!;
        ReadFields(record, shape);
        return record;
    }

    Array ReadArray(Type type, int count)
    {
        var array = Array.CreateInstance(type, count);
        for (var i = 0; i < count; i++)
            array.SetValue(ReadValue(type), i);
        return array;
    }

    IList ReadList(Type type, int count)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        for (; count > 0; count--)
            list.Add(ReadValue(type.GetGenericArguments()[0]));
        return list;
    }

    IDictionary ReadMap(Type type, int count)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        for (; count > 0; count--)
        {
            var key = ReadValue(type.GetGenericArguments()[0])!;
            map.Add(key, ReadValue(type.GetGenericArguments()[1]));
        }
        return map;
    }

    /// <summary>Whoever opens the window sees which pictures are missing; other assets leave the field empty.</summary>
    EngineObject? ReadReference(Type type)
    {
        var number = _source.Read7BitEncodedInt();
        if (number == 0)
            return null;
        if (number > 1)
            return _numbered[number - 2];
        var (name, asset) = (ReadString(), ReadString());
        var bundle = Bundle.Find(name);
        if (bundle?.Load(asset, type) is { } found)
            return found;
        var isKnown = bundle != null && bundle.Has(asset); // damaged, and told when it was read
        if (!isKnown && _missed.TryAdd(bundle == null ? name : $"{name}:{asset}", true))
            Log.Error($"A template needs '{asset}' of the bundle '{name}', which is {(bundle == null ? "not open" : "missing there")}.");
        return type == typeof(Sprite) ? Sprite.StandIn(asset) : null;
    }

    object ReadPrimitive(Type type)
    {
        if (type == typeof(float))
            return _source.ReadSingle();
        if (type == typeof(double))
            return _source.ReadDouble();
        if (type == typeof(bool))
            return _source.ReadBoolean();
        if (type == typeof(char))
            return (char)_source.Read7BitEncodedInt();
        var number = _source.Read7BitEncodedInt64();
        return type == typeof(ulong) ? (ulong)number : Convert.ChangeType(number, type);
    }

    string ReadString() => _strings[_source.Read7BitEncodedInt()];

    Vector3 ReadVector() => new(_source.ReadSingle(), _source.ReadSingle(), _source.ReadSingle());

    Vector2 ReadPair() => new(_source.ReadSingle(), _source.ReadSingle());
}

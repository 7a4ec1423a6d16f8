/*
 * Turns a tree of nodes into one byte array, in a numbering pass and then a writing pass. Write
 * first gives numbers to nodes and components, so that a field can refer to an object that comes
 * later, then WriteNode walks the tree in the same order. Structure goes to one stream and field
 * values to another, while the tables of strings and shapes grow along the way. ToBytes puts the
 * finished tables in front of both streams. The state belongs to a single call of Write.
 */
using System.Collections;
using System.Reflection;

namespace Mirevo.Engine;

/// <summary>
/// Packs a tree of scene objects: names and classes in tables, then the tree, then the authored fields that differ from what
/// the classes begin with. Everything may refer to everything.
/// </summary>
public sealed class TemplateWriter
{
    internal const uint Mark = 0x3154564d; // "MVT1"

    readonly Func<EngineObject, AssetAddress?> _addressOf;
    readonly Dictionary<string, int> _strings = [];
    readonly List<TemplateShape> _shapes = [];
    /// <summary>
    /// By reference, so that a class with its own Equals cannot make two objects share a number.
    /// </summary>
    readonly Dictionary<EngineObject, int> _numbers = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<Type, object> _fresh = [];
    readonly MemoryStream _treeBytes = new(), _valueBytes = new();
    readonly BinaryWriter _tree, _values;

    TemplateWriter(Func<EngineObject, AssetAddress?> addressOf)
    {
        _addressOf = addressOf;
        (_tree, _values) = (new BinaryWriter(_treeBytes), new BinaryWriter(_valueBytes));
    }

    /// <param name="addressOf">Tells for an object outside the tree which packaged asset it stands for.</param>
    public static byte[] Write(Node root, Func<EngineObject, AssetAddress?> addressOf)
    {
        var writer = new TemplateWriter(addressOf);
        writer.Number(root);
        writer.WriteNode(root);
        return writer.ToBytes();
    }

    /// <summary>
    /// Numbers a node, then its components, then its children: a root with two components gets 0,
    /// they get 1 and 2, and its first child gets 3. WriteNode keeps this order, so the numbers
    /// themselves need not be stored; change both together. Add throws if an object turns up twice.
    /// </summary>
    void Number(Node node)
    {
        _numbers.Add(node, _numbers.Count);
        foreach (var component in node.Components)
            _numbers.Add(component, _numbers.Count);
        foreach (var child in node.Children)
            Number(child);
    }

    void WriteNode(Node node)
    {
        _tree.Write(node is RectNode);
        WriteString(_tree, node.Name);
        WriteString(_tree, node.Tag);
        _tree.Write(node.ActiveSelf);
        _tree.Write((byte)node.Layer);
        WriteVector(node.LocalPosition);
        _tree.Write(node.LocalRotation.X);
        _tree.Write(node.LocalRotation.Y);
        _tree.Write(node.LocalRotation.Z);
        _tree.Write(node.LocalRotation.W);
        WriteVector(node.LocalScale);
        // The flag written first for the node tells whether these five pairs are present.
        if (node is RectNode rect)
            foreach (var pair in (ReadOnlySpan<Vector2>)[rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.AnchoredPosition, rect.SizeDelta])
            {
                _tree.Write(pair.X);
                _tree.Write(pair.Y);
            }

        _tree.Write7BitEncodedInt(node.Components.Count);
        foreach (var component in node.Components)
        {
            // The field values go to the other stream during this call; the tree gets just the
            // shape's number.
            _tree.Write7BitEncodedInt(WriteFields(component));
            _tree.Write(component.Enabled);
        }
        _tree.Write7BitEncodedInt(node.ChildCount);
        foreach (var child in node.Children)
            WriteNode(child);
    }

    void WriteVector(Vector3 value)
    {
        _tree.Write(value.X);
        _tree.Write(value.Y);
        _tree.Write(value.Z);
    }

    /// <summary>Returns the number of the object's shape.</summary>
    int WriteFields(object target)
    {
        var type = target.GetType();
        var first = Fresh(type);
        var fields = new List<FieldInfo>();
        // Fields that equal those of a fresh object are left out, and the shape records which ones
        // remain.
        foreach (var field in AuthoredFields.Of(type))
            if (!IsSame(field.GetValue(target), field.GetValue(first)))
                fields.Add(field);

        // A class has one shape per set of changed fields: if one object changes A and another A
        // and B, that makes two shapes. An object without changes gets a shape with no fields.
        var shape = _shapes.FindIndex(other => other.Type == type && other.Fields.SequenceEqual(fields));
        if (shape < 0)
        {
            // The number is taken before the values are written, because records nested in them
            // may add shapes of their own.
            shape = _shapes.Count;
            _shapes.Add(new TemplateShape(type, [.. fields]));
        }
        foreach (var field in fields)
            WriteValue(field.FieldType, field.GetValue(target), $"{type.Name}.{field.Name}");
        return shape;
    }

    /// <summary>
    /// Chooses the format by the declared type and stores no type tag, so reading has to follow the
    /// same declarations. Enums and nullables must be tested before the general value type, which
    /// would take them apart field by field.
    /// </summary>
    void WriteValue(Type type, object? value, string place)
    {
        if (typeof(EngineObject).IsAssignableFrom(type))
            WriteReference((EngineObject?)value, place);
        else if (type == typeof(string))
            WriteText((string?)value);
        else if (type.IsEnum)
            _values.Write7BitEncodedInt64(Convert.ToInt64(value));
        else if (type.IsPrimitive)
            WritePrimitive(value!);
        else if (Nullable.GetUnderlyingType(type) is { } inner)
        {
            _values.Write(value is not null);
            if (value is not null)
                WriteValue(inner, value, place);
        }
        else if (type.IsValueType)
            foreach (var field in TemplateReader.PartsOf(type))
                WriteValue(field.FieldType, field.GetValue(value), place);
        else if (value is null)
            _values.Write7BitEncodedInt(0);
        else if (value is Curve curve)
            WriteList(typeof(CurveKey), curve.Keys.ToArray(), place);
        else if (value is ColorRamp ramp)
        {
            // Two lists in a row; a ramp that is null was already written as a single 0.
            WriteList(typeof((float, Color)), ramp.Colors.ToArray(), place);
            WriteList(typeof((float, float)), ramp.Alphas.ToArray(), place);
        }
        else if (value is IDictionary map)
        {
            var (keyType, valueType) = (type.GetGenericArguments()[0], type.GetGenericArguments()[1]);
            _values.Write7BitEncodedInt(map.Count + 1);
            foreach (DictionaryEntry entry in map)
            {
                WriteValue(keyType, entry.Key, place);
                WriteValue(valueType, entry.Value, place);
            }
        }
        else if (value is IList list)
            WriteList(type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0], list, place);
        else
            WriteRecord(value);
    }

    /// <summary>
    /// The count is stored plus one, since 0 stands for null: an empty list gives 1, three items
    /// give 4.
    /// </summary>
    void WriteList(Type type, IList list, string place)
    {
        _values.Write7BitEncodedInt(list.Count + 1);
        foreach (var item in list)
            WriteValue(type, item, place);
    }

    /// <summary>The shape comes first, but it is known last: the fields are written aside.</summary>
    void WriteRecord(object record)
    {
        var start = _valueBytes.Position;
        var shape = WriteFields(record);
        // The range copies the bytes out of the buffer, so they survive the rewind. If the fields
        // fill 100 to 112 and the shape is 3, a 4 is written at 100 and the fields follow from
        // 101. Nested records do the same further along in the stream.
        var fields = _valueBytes.GetBuffer()[(int)start..(int)_valueBytes.Position];
        _valueBytes.Position = start;
        _valueBytes.SetLength(start);
        _values.Write7BitEncodedInt(shape + 1);
        _values.Write(fields);
    }

    /// <summary>
    /// Writes 0 for null, 1 and two strings for a packaged asset, and otherwise the object's number
    /// plus 2, so the root is 2.
    /// </summary>
    void WriteReference(EngineObject? target, string place)
    {
        if (target is null)
            _values.Write7BitEncodedInt(0);
        else if (_numbers.TryGetValue(target, out var number))
            _values.Write7BitEncodedInt(number + 2);
        else
        {
            var address = _addressOf(target)
                ?? throw new InvalidOperationException(
                    $"{place} refers to {target}, which is neither in the template nor a packaged asset.");
            _values.Write7BitEncodedInt(1);
            WriteString(_values, address.Bundle);
            WriteString(_values, address.Asset);
        }
    }

    void WritePrimitive(object value)
    {
        switch (value)
        {
            case float single: _values.Write(single); break;
            case double twice: _values.Write(twice); break;
            case bool flag: _values.Write(flag); break;
            case char letter: _values.Write7BitEncodedInt(letter); break;
            // The cast keeps the bits, so the largest values come out negative; Convert.ToInt64
            // would throw for them.
            case ulong large: _values.Write7BitEncodedInt64((long)large); break;
            default: _values.Write7BitEncodedInt64(Convert.ToInt64(value)); break;
        }
    }

    void WriteText(string? text)
    {
        // The flag keeps null apart from an empty text, as the string table has no entry for null.
        _values.Write(text is not null);
        if (text is not null)
            WriteString(_values, text);
    }

    /// <summary>
    /// Stores the text's place in the table, adding it on first use, so repeated texts cost one
    /// number. The text must not be null.
    /// </summary>
    void WriteString(BinaryWriter target, string text)
    {
        if (!_strings.TryGetValue(text, out var number))
            _strings.Add(text, number = _strings.Count);
        target.Write7BitEncodedInt(number);
    }

    /// <summary>An object of the class as its constructor leaves it.</summary>
    object Fresh(Type type)
    {
        // One object per class serves all comparisons, so it must stay unchanged. The class needs
        // a constructor without parameters, which may be private.
        if (!_fresh.TryGetValue(type, out var known))
            _fresh.Add(type, known = Activator.CreateInstance(type, nonPublic: true)!);
        return known;
    }

    /// <summary>Compares what is stored, not which objects hold it.</summary>
    static bool IsSame(object? one, object? other)
    {
        if (ReferenceEquals(one, other))
            return true;
        if (one is null || other is null || one.GetType() != other.GetType())
            return false;
        switch (one)
        {
            case string or ValueType: return one.Equals(other);
            // The same object was accepted above, so these are two different ones, however alike.
            case EngineObject: return false;
            case Curve curve: return curve.Keys.SequenceEqual(((Curve)other).Keys);
            case ColorRamp ramp:
                return ramp.Colors.SequenceEqual(((ColorRamp)other).Colors) && ramp.Alphas.SequenceEqual(((ColorRamp)other).Alphas);
            // Filled maps count as different even with equal entries; they are then simply
            // written.
            case IDictionary map: return map.Count == 0 && ((IDictionary)other).Count == 0;
            case IList list:
                var second = (IList)other;
                if (list.Count != second.Count)
                    return false;
                for (var i = 0; i < list.Count; i++)
                    if (!IsSame(list[i], second[i]))
                        return false;
                return true;
            // Other classes are compared by their authored fields, going down into nested records.
            default:
                foreach (var field in AuthoredFields.Of(one.GetType()))
                    if (!IsSame(field.GetValue(one), field.GetValue(other)))
                        return false;
                return true;
        }
    }

    byte[] ToBytes()
    {
        var result = new MemoryStream();
        var head = new BinaryWriter(result);
        var shapeNames = _shapes.Select(
            shape => (Type: shape.Type.FullName!, Fields: shape.Fields.Select(field => TemplateShape.NameOf(shape.Type, field)).ToArray()))
                .ToArray();
        // Class and field names must join the table before it is written; a text first added by
        // WriteString further down would be missing from it.
        foreach (var (type, fields) in shapeNames)
            foreach (var name in fields.Prepend(type))
                _strings.TryAdd(name, _strings.Count);

        head.Write(Mark);
        head.Write7BitEncodedInt(_strings.Count);
        // Sorted by number, so that a text's position in the table is its number.
        foreach (var text in _strings.OrderBy(text => text.Value))
            head.Write(text.Key);
        head.Write7BitEncodedInt(_shapes.Count);
        foreach (var (type, fields) in shapeNames)
        {
            WriteString(head, type);
            head.Write7BitEncodedInt(fields.Length);
            foreach (var field in fields)
                WriteString(head, field);
        }
        // No length is stored: the values begin where the tree ends, which shows once the tree has
        // been read through.
        head.Write(_treeBytes.ToArray());
        head.Write(_valueBytes.ToArray());
        return result.ToArray();
    }
}

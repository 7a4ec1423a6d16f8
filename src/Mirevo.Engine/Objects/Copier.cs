using System.Collections;

namespace Mirevo.Engine;

/// <summary>
/// Makes a second object tree from one: authored fields with their present values, references inside the tree
/// pointing into the copy. What belongs to the running game (listeners, routines, tweens) begins anew.
/// </summary>
sealed class Copier
{
    readonly Dictionary<EngineObject, EngineObject> _copies = new(ReferenceEqualityComparer.Instance);

    public static Node Copy(Node source)
    {
        var copier = new Copier();
        var copy = copier.Build(source, null);
        copier.Fill(source);
        return copy;
    }

    Node Build(Node source, Node? parent)
    {
        var copy = source is RectNode ? new RectNode(source.Name, parent, inGame: false) : new Node(source.Name, parent, inGame: false);
        _copies.Add(source, copy);
        copy.CopyPlace(source);
        foreach (var component in source.Components)
        {
            if (component.IsLeaving)
                continue;
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            _copies.Add(component, twin);
            copy.Add(twin);
        }
        foreach (var child in source.Children)
            Build(child, copy);
        return copy;
    }

    void Fill(Node source)
    {
        foreach (var component in source.Components)
        {
            if (!_copies.TryGetValue(component, out var copy))
                continue;
            ((Component)copy).Enabled = component.Enabled;
            FillFields(component, copy);
        }
        foreach (var child in source.Children)
            Fill(child);
    }

    void FillFields(object source, object copy)
    {
        foreach (var field in AuthoredFields.Of(source.GetType()))
            field.SetValue(copy, Copied(field.GetValue(source)));
    }

    object? Copied(object? value)
    {
        switch (value)
        {
            case null or string or ValueType: return value;
            case EngineObject target: return _copies.GetValueOrDefault(target, target);
            case Array array:
                var newArray = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
                for (var i = 0; i < array.Length; i++)
                    newArray.SetValue(Copied(array.GetValue(i)), i);
                return newArray;
            case IList list:
                var newList = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                    newList.Add(Copied(item));
                return newList;
            case IDictionary map:
                var newMap = (IDictionary)Activator.CreateInstance(map.GetType())!;
                foreach (DictionaryEntry entry in map)
                    newMap.Add(entry.Key, Copied(entry.Value));
                return newMap;
            case Curve or ColorRamp: return value; // shared: nobody changes one after it was made
            default:
                var record = Activator.CreateInstance(value.GetType())!;
                FillFields(value, record);
                return record;
        }
    }
}

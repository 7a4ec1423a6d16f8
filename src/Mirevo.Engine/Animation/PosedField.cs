/*
 * Turns a text such as "Image.Color.A" into a delegate that takes a float and sets that value.
 * Bind splits the text, finds the owner, which is the node or one of its components, and looks up
 * the public property; Setter then picks the conversion by the property's type. Reflection is
 * needed only while binding, and the delegate can be called for each pose afterwards.
 */
using System.Reflection;

namespace Mirevo.Engine;

/// <summary>
/// Lets clips set what is no place of a node: "Node.Active", "CanvasGroup.Alpha", "Image.Color.A", "RectNode.AnchoredPosition.X".
/// </summary>
static class PosedField
{
    /// <summary>None, with a line in the log, when there is no such member or it holds no number.</summary>
    public static Action<float>? Bind(Node node, string field)
    {
        var parts = field.Split('.');
        // Goes through SetActive instead of a property; above 0.5 is on, exactly 0.5 is off.
        if (field == "Node.Active")
            return value => node.SetActive(value > .5f);
        object? owner = parts[0] is nameof(Node) or nameof(RectNode) ? node : ComponentNamed(node, parts[0]);
        var member = parts.Length < 2 ? null : owner?.GetType().GetProperty(parts[1], BindingFlags.Instance | BindingFlags.Public);
        var part = parts.Length > 2 ? parts[2] : "";
        // Change reads the old value before it writes, so a property must offer both; a missing
        // owner or member ends up as null here too.
        var setter = member is not { CanRead: true, CanWrite: true } ? null : Setter(owner!, member, part);
        if (setter == null)
            Log.Warning($"An animation wants to change {field} of '{node.Path}', which has no such number.");
        return setter;
    }

    static Action<float>? Setter(object owner, PropertyInfo member, string part)
    {
        // A float needs no conversion, so the property's own setter serves as the delegate.
        if (member.PropertyType == typeof(float))
            return member.GetSetMethod()!.CreateDelegate<Action<float>>(owner);
        if (member.PropertyType == typeof(bool))
            return Change<bool>(owner, member, static (_, value) => value > .5f);
        // Halves go to the even neighbour: 1.5 and 2.5 both give 2.
        if (member.PropertyType == typeof(int))
            return Change<int>(owner, member, static (_, value) => (int)MathF.Round(value));
        if (member.PropertyType == typeof(Color))
            return part switch
            {
                "R" => Change<Color>(owner, member, static (color, value) => color with { R = value }),
                "G" => Change<Color>(owner, member, static (color, value) => color with { G = value }),
                "B" => Change<Color>(owner, member, static (color, value) => color with { B = value }),
                "A" => Change<Color>(owner, member, static (color, value) => color with { A = value }),
                _ => null,
            };
        var axis = part switch { "X" => 0, "Y" => 1, "Z" => 2, _ => -1 };
        if (axis < 0)
            return null;
        // The vector is a copy: one axis is replaced and the whole written back, which leaves the
        // other axes as the game has them at that moment.
        if (member.PropertyType == typeof(Vector3))
            return Change<Vector3>(owner, member, (vector, value) => { vector[axis] = value; return vector; });
        // A Vector2 has no axis 2, so "Z" falls through to null.
        if (member.PropertyType == typeof(Vector2) && axis < 2)
            return Change<Vector2>(owner, member, (vector, value) => { vector[axis] = value; return vector; });
        return null;
    }

    /// <summary>Reads and writes through delegates: nothing is boxed while a clip plays.</summary>
    static Action<float> Change<T>(object owner, PropertyInfo member, Func<T, float, T> change)
    {
        var get = member.GetGetMethod()!.CreateDelegate<Func<T>>(owner);
        var set = member.GetSetMethod()!.CreateDelegate<Action<T>>(owner);
        return value => set(change(get(), value));
    }

    static Component? ComponentNamed(Node node, string type)
    {
        // Base types count as well, so a track that names a base class reaches a derived
        // component. With several fits the first in the node's order is taken.
        foreach (var component in node.Components)
            for (var level = component.GetType(); level != typeof(Component) && level != null; level = level.BaseType)
                if (level.Name == type)
                    return component;
        return null;
    }
}

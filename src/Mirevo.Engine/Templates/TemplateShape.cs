using System.Reflection;

namespace Mirevo.Engine;

/// <summary>
/// A class and those of its authored fields that a template sets: looked up once, then used for every object of the kind.
/// </summary>
sealed record TemplateShape(Type Type, FieldInfo[] Fields)
{
    /// <summary>Fields by a name that is unique in the class; one that a base class has, too, names its own class.</summary>
    public static string NameOf(Type type, FieldInfo field)
    {
        foreach (var other in AuthoredFields.Of(type))
            if (other.Name == field.Name && other.DeclaringType != field.DeclaringType)
                return $"{field.DeclaringType!.Name}.{field.Name}";
        return field.Name;
    }

    public static FieldInfo FieldOf(Type type, string name)
    {
        foreach (var field in AuthoredFields.Of(type))
            if (NameOf(type, field) == name)
                return field;
        throw new InvalidDataException($"the class {type.Name} has no authored field '{name}' any more: build the content again");
    }
}

/*
 * Gives a template class T typed Create methods that take the key and the bundle flag from its
 * attribute. The overloads without them fill them in, and all end in the last one, which calls the
 * base class.
 */
namespace Mirevo.Client.Assets;

/// <summary>For classes that name their template with <see cref="ResourceConfigAttribute"/>.</summary>
public abstract class TemplateInstance<T> : TemplateInstance where T : TemplateInstance<T>
{
    /// <summary>
    /// Read once per class T; null without the attribute, and UseBundle is then false.
    /// </summary>
    public static readonly string? ResKey = ResourceConfigAttribute.GetResouceKey<T>();

    public static readonly bool UseBundle = ResourceConfigAttribute.GetUseBundle<T>();

    public static T? Create(Node? parent, bool usePool = false) => Create(ResKey, UseBundle, parent, usePool);

    public static T? Create(Node? parent, Vector3 pos, Vector3 scale, Quaternion rot, bool usePool = false) =>
        Create(ResKey, UseBundle, parent, pos, scale, rot, usePool);

    /// <summary>
    /// Zero position, scale one and no rotation replace the template's own placement.
    /// </summary>
    public static T? Create(string? resKey, bool useBundle, Node? parent, bool usePool = false) =>
        Create(resKey, useBundle, parent, Vector3.Zero, Vector3.One, Quaternion.Identity, usePool);

    public static T? Create(string? resKey, bool useBundle, Node? parent, Vector3 pos, Vector3 scale,
        Quaternion rot, bool usePool = false) =>
        Create<T>(resKey, useBundle, parent, pos, scale, rot, usePool);
}

namespace Mirevo.Client.Assets;

/// <summary>The template or asset from which a class is made.</summary>
/// <param name="useBundle">True if it is in a bundle, false if it is built into the program.</param>
[AttributeUsage(AttributeTargets.Class)]
public class ResourceConfigAttribute(string resPath, bool useBundle = true) : Attribute
{
    public string ResKey => resPath;

    public bool UseBundle => useBundle;

    /// <summary>Null if the class has no such attribute.</summary>
    public static string? GetResouceKey(Type t) => t.GetFirstAttr<ResourceConfigAttribute>()?.ResKey;

    public static string? GetResouceKey<T>() => GetResouceKey(typeof(T));

    public static bool GetUseBundle(Type t) => t.GetFirstAttr<ResourceConfigAttribute>()?.UseBundle ?? false;

    public static bool GetUseBundle<T>() => GetUseBundle(typeof(T));
}

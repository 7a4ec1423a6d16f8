namespace Mirevo.Client.Assets;

/// <summary>The template or asset from which a class is made.</summary>
/// <param name="useBundle">It lies in a bundle; otherwise it is built into the program.</param>
[AttributeUsage(AttributeTargets.Class)]
public class ResourceConfigAttribute(string resPath, bool useBundle = true) : Attribute
{
    public string ResKey => resPath;

    public bool UseBundle => useBundle;
}

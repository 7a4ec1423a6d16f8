namespace Mirevo.Client.Framework.Attr;

/// <summary>Name under which a member is shown.</summary>
[AttributeUsage(AttributeTargets.All)]
public class ShowNameAttribute(string name, bool localized = false) : Attribute
{
    public readonly string Name = name;

    /// <summary>The name is the key of a text.</summary>
    public readonly bool Localized = localized;

    public string GetName() => Localized && Localization.GetText(Name, true) is { Length: > 0 } text ? text : Name;
}

namespace Mirevo.Client.UI;

/// <summary>Says how long a window stays. Without it a window belongs to the lobby.</summary>
/// <param name="order">Windows that must close before others of their kind have a lower number.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UntilAttribute(Stay stay, int order = 0) : Attribute
{
    public Stay Stay => stay;

    public int Order => order;
}

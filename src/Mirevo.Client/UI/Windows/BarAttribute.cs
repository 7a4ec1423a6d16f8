namespace Mirevo.Client.UI;

/// <summary>What a window shows of the lobby's tool bar for as long as it is there. Windows without it leave the bar as it is.</summary>
/// <param name="parts">One of <see cref="ToolBarShowType"/>.</param>
/// <param name="buttons">One of <see cref="ToolBarShowType2"/>.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BarAttribute(uint parts, uint buttons) : Attribute
{
    /// <summary>A window with a bar has appeared (true) or disappeared.</summary>
    public static readonly Signal<BarAttribute, bool> Changed = new();

    public uint Parts => parts;

    public uint Buttons => buttons;
}

using System.Reflection;

namespace Mirevo.Client.Tests.Widgets;

/// <summary>Links that a template would give, each named like its control.</summary>
public sealed class LinkedRow : UILink
{
    static readonly FieldInfo _field = typeof(UILink).GetField(nameof(links), BindingFlags.Instance | BindingFlags.NonPublic)!;

    public void Fill(params Node[] controls) => Fill(this, controls);

    /// <summary>The same for a row with code of its own, before it wakes.</summary>
    public static void Fill(UILink row, params Node[] controls) =>
        _field.SetValue(row, Array.ConvertAll(controls, control => new Link { gamobject = control }));
}

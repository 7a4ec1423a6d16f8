namespace Mirevo.Client.Tests.Widgets;

/// <summary>Links that a template would give, each named like its control.</summary>
public sealed class LinkedRow : UILink
{
    public void Fill(params Node[] controls) => links = Array.ConvertAll(controls, control => new Link { gamobject = control });
}

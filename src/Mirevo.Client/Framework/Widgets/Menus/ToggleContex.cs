namespace Mirevo.Client.Framework;

/// <summary>An entry that can be held down.</summary>
public class ToggleContex : Contex
{
    /// <summary>Seconds between two repetitions.</summary>
    public float accelerateInterval = .1f;

    public static ToggleContex CreatContex(uint id, string menusName) => new() { id = id, menusName = menusName };
}

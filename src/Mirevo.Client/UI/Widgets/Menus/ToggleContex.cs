namespace Mirevo.Client.UI;

/// <summary>An entry that repeats its action while held down.</summary>
public class ToggleContex : Contex
{
    /// <summary>Seconds between repetitions.</summary>
    public float accelerateInterval = .1f;

    public static ToggleContex CreatContex(uint id, string menusName) => new() { id = id, menusName = menusName };
}

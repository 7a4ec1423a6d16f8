namespace Mirevo.Client.Battle;

/// <summary>A panel that shares its place on the screen with others.</summary>
public class SwitchViewData
{
    /// <summary>Shown whenever nothing else needs its place.</summary>
    public bool IsDefault;

    /// <summary>Closes all others.</summary>
    public bool IsFullScreen;

    /// <summary>Lies over the others of its group.</summary>
    public bool IsOverly;

    /// <summary>One of <see cref="BattleSwitchConfig"/>.</summary>
    public string GroupId = "";

    public Node Obj = null!;

    /// <summary>Gets null when a default panel comes back.</summary>
    public Action<object?>? OpenCallback;

    public Action? CloseCallback;
}

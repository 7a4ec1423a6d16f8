namespace Mirevo.Client.Render;

/// <summary>Destroys effects when their time is up.</summary>
public static class AutoDestroyManager
{
    [Pending]
    public static void ClearAll() { }
}

namespace Mirevo.Client.Render;

/// <summary>Ends effects when their time is over.</summary>
public static class AutoDestroyManager
{
    [Pending]
    public static void ClearAll() { }
}

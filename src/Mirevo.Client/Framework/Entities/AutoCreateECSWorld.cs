namespace Mirevo.Client.Framework;

public static class AutoCreateECSWorld
{
    /// <summary>Called once at program start, before the first scene loads.</summary>
    public static void Initialize() => World.Start("ECSWorld");
}

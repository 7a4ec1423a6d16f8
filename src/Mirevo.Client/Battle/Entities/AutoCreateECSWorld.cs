namespace Mirevo.Client.Battle;

public static class AutoCreateECSWorld
{
    /// <summary>Once, when the program starts and before the first scene loads.</summary>
    public static void Initialize() => World.Start("ECSWorld");
}

namespace Mirevo.Client.Framework;

public static class AutoCreateECSWorld
{
    /// <summary>Called once at program start, before the first scene loads.</summary>
    public static void Initialize()
    {
        _ = ClientCode.Floors; // systems are found in what is loaded
        World.Start("ECSWorld");
    }
}

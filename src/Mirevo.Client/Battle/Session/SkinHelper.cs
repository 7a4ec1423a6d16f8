namespace Mirevo.Client.Battle;

/// <summary>Finds the models of skins.</summary>
public static class SkinHelper
{
    [Pending]
    public static void Reset() { }
}

namespace Mirevo.Client.Battle;

/// <summary>Finds the models of skins.</summary>
public static class SkinHelper
{
    [Pending]
    public static void Reset() { }

    /// <summary>Key of a piece's model in one of its skins.</summary>
    [Pending]
    public static string GetChessSkinPathByConfigIndex(int cardId, uint skinId, bool preview) => "";
}

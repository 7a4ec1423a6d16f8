namespace Mirevo.Client.Economy;

/// <summary>A series of skins with what the player has of it.</summary>
public class SkinSeriesData
{
    /// <summary>From the lowest level.</summary>
    public List<SkinData> listSkinData = [];

    [Pending]
    public static SkinSeriesData? Create(ChessSkinSeriesData row) => null;
}

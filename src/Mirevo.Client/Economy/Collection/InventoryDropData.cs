namespace Mirevo.Client.Economy;

/// <summary>What a door of the collection shows, and where it leads.</summary>
public class InventoryDropData
{
    /// <summary>Sprite; empty for none.</summary>
    public string img = "";

    /// <summary>The window behind it.</summary>
    public string tagName = "";
    public string itemName = "";

    /// <summary>New things behind it.</summary>
    public int redPoint;

    /// <summary>Of what is in use; 0 for none.</summary>
    public int quality;

    /// <summary>The window's page, from <see cref="AttachTab"/>.</summary>
    public uint tabName;

    public static InventoryDropData Creat(string img, string tagName, string itemName, int redPoint, int quality, uint tabName) =>
        new() { img = img, tagName = tagName, itemName = itemName, redPoint = redPoint, quality = quality, tabName = tabName };
}

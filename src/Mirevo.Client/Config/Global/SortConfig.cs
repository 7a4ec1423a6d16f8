namespace Mirevo.Client.Config;

/// <summary>Sort position of an item type in the mall.</summary>
public class SortConfig
{
    public ITEMTYPE type;
    /// <summary>Smaller ones come first.</summary>
    public int sort;
}

namespace Mirevo.Client.Config;

/// <summary>Place of a type of items in the mall.</summary>
public class SortConfig
{
    public ITEMTYPE type;
    /// <summary>Smaller ones come first.</summary>
    public int sort;
}

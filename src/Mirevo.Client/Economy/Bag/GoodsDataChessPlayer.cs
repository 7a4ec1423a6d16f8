namespace Mirevo.Client.Economy;

/// <summary>An avatar with its outfit.</summary>
public class GoodsDataChessPlayer(uint id)
{
    /// <summary>Current skin; null for the default.</summary>
    [Pending]
    public GoodsData? _curSkinData;

    public uint ID => id;

    /// <summary>Whether it is the selected avatar.</summary>
    [Pending]
    public bool IsUsing => false;

    [Pending]
    public void UpdateSetting(CSDTChessPlayer figure) { }

    /// <summary>Key of its model.</summary>
    [Pending]
    public string HighModelPath => _curSkinData?.HighModelPath ?? "Role/Templates/p001:p001_q1";

    /// <summary>Model keys of its outfit.</summary>
    [Pending]
    public List<string> GetDecorateModelRes => [];
}

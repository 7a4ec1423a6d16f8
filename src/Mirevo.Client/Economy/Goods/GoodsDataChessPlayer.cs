namespace Mirevo.Client.Economy;

/// <summary>A figure that stands for a player, with what it wears.</summary>
public class GoodsDataChessPlayer(uint id)
{
    /// <summary>The skin that it shows; null for its own.</summary>
    [Pending]
    public GoodsData? _curSkinData;

    public uint ID => id;

    /// <summary>The player has chosen it.</summary>
    [Pending]
    public bool IsUsing => false;

    [Pending]
    public void UpdateSetting(CSDTChessPlayer figure) { }

    /// <summary>Key of its model.</summary>
    [Pending]
    public string HighModelPath => _curSkinData?.HighModelPath ?? "Role/Templates/p001:p001_q1";

    /// <summary>Keys of what it wears.</summary>
    [Pending]
    public List<string> GetDecorateModelRes => [];
}

namespace Mirevo.Client.App;

/// <summary>The player's battle pass.</summary>
public partial class PlayerInfo
{
    /// <summary>Passes that the player owns. The next field is the name style that comes with them; 0 for none.</summary>
    public IReadOnlyList<uint> BattlePassportBuyList = [];
    public uint BattlePassportSpecialNameType;

    /// <summary>As the server has sent it. The local player's goes on meanwhile.</summary>
    internal (uint Period, uint Level, uint Star) SentPass { get; private set; }

    /// <summary>Picks the name style with the highest weight among the passes.</summary>
    /// <param name="isSelf">Also stores the passes and the style in this record.</param>
    public uint SetBattlePassportSpecialNameType(IReadOnlyList<uint>? list, bool isSelf)
    {
        uint type = 0, weight = 0;
        foreach (var id in list ?? [])
            if (CfgDataMgr.Instance.GetBattlePassportDataByTypeID(id) is { } pass && pass.SpecialNameShowWeight > weight)
                (type, weight) = (pass.SpecialNameShowType, pass.SpecialNameShowWeight);
        if (isSelf)
        {
            BattlePassportBuyList = list ?? [];
            BattlePassportSpecialNameType = type;
        }
        return type;
    }
}

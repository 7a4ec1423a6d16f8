namespace Mirevo.Client.App;

/// <summary>The player's battle pass.</summary>
public partial class PlayerInfo
{
    /// <summary>Passes that the player owns. The next field is the name style that comes with them; 0 for none.</summary>
    public IReadOnlyList<uint> BattlePassportBuyList = [];
    public uint BattlePassportSpecialNameType;

    uint _star;
    uint _passportLv;
    uint _passportPeriod;

    public uint PassportLv => IsOwn ? BattlePassportMgr.Instance.CurLv : _passportLv;

    public uint PassportPeriod => IsOwn ? BattlePassportMgr.Instance.Period : _passportPeriod;

    /// <summary>All stars earned since the pass started.</summary>
    public uint PassportStar => IsOwn
        ? BattlePassportMgr.Instance.GetPassportStarByLv(BattlePassportMgr.Instance.CurLv, 0, true)
        : BattlePassportMgr.Instance.GetPassportStarByLv(_passportLv, _star, false);

    /// <summary>Picks the name style with the highest weight among the passes.</summary>
    /// <param name="isSelf">Also stores the passes and the style in this record.</param>
    public uint SetBattlePassportSpecialNameType(IReadOnlyList<uint>? list, bool isSelf)
    {
        uint type = 0, weight = 0;
        foreach (var id in list ?? [])
            if (BattlePassportMgr.Instance.GetBattlePassportDataByTypeID(id) is { } pass && pass.SpecialNameShowWeight > weight)
                (type, weight) = (pass.SpecialNameShowType, pass.SpecialNameShowWeight);
        if (isSelf)
        {
            BattlePassportBuyList = list ?? [];
            BattlePassportSpecialNameType = type;
        }
        return type;
    }
}

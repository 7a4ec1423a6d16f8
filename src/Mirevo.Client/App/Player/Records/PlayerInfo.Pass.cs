namespace Mirevo.Client.App;

/// <summary>The battle pass, whose owners may have a name in colours.</summary>
public partial class PlayerInfo
{
    /// <summary>Passes that the player owns, and the style of name that comes with them; 0 for none.</summary>
    public IReadOnlyList<uint> BattlePassportBuyList = [];
    public uint BattlePassportSpecialNameType;

    uint _star;
    uint _passportLv;
    uint _passportPeriod;

    public uint PassportLv => IsOwn ? BattlePassportMgr.Instance.CurLv : _passportLv;

    public uint PassportPeriod => IsOwn ? BattlePassportMgr.Instance.Period : _passportPeriod;

    /// <summary>All stars since the pass began.</summary>
    public uint PassportStar => IsOwn
        ? BattlePassportMgr.Instance.GetPassportStarByLv(BattlePassportMgr.Instance.CurLv, 0, true)
        : BattlePassportMgr.Instance.GetPassportStarByLv(_passportLv, _star, false);

    /// <summary>The style of the pass that weighs most; the first of equal ones.</summary>
    /// <param name="isSelf">Keeps the passes and the style.</param>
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

namespace Mirevo.Client.Economy;

/// <summary>
/// What counters show. An award is in the bag at once, but while its coins still fly to their counter, the counter shows less.
/// </summary>
public partial class BagDataMgr
{
    int _candyShowBias, _donutsShowBias, _gingerbreadShowBias;

    public int CandyShowBias { get => _candyShowBias; set => SetBias(ref _candyShowBias, value, ITEMTYPE.Money); }

    public int DonutsShowBias { get => _donutsShowBias; set => SetBias(ref _donutsShowBias, value, ITEMTYPE.Diamond); }

    public int GingerbreadShowBias { get => _gingerbreadShowBias; set => SetBias(ref _gingerbreadShowBias, value, ITEMTYPE.GingerbreadMan); }

    public int CandyShowValue => _candyShowBias + GetGoodsCountByType(ITEMTYPE.Money);

    public int DonutsShowValue => _donutsShowBias + GetGoodsCountByType(ITEMTYPE.Diamond);

    public int GingerbreadShowValue => _gingerbreadShowBias + GetGoodsCountByType(ITEMTYPE.GingerbreadMan);

    /// <summary>Red points of the player's own page.</summary>
    public int GeneralSettingRedPointCnt => _generalSettingTypes.Sum(GetNewGoodsCnt);

    public int GetHallMainPortraitRedPointCnt =>
        GetNewGoodsCnt(ITEMTYPE.ChessPlayerModel) + GetNewGoodsCnt(ITEMTYPE.Scene) + GeneralSettingRedPointCnt + GetAllNewGetGoodsCnt();

    void SetBias(ref int bias, int value, ITEMTYPE type)
    {
        if (bias == value)
            return;
        bias = value;
        SetGoodsDataChange(type);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>What the player has chosen in the windows of the pass: an award, or something in its shop.</summary>
sealed class PassChoice(BattlePassportMgr pass)
{
    GoodsData? _offer;

    /// <summary>The level of the award; 0 for none.</summary>
    public uint Level { get; private set; }

    /// <summary>0 for the free award, or the number of a paid one. −1 for none.</summary>
    public int Index { get; private set; } = -1;

    /// <returns>Null if nothing is chosen.</returns>
    public GoodsData? Goods =>
        _offer ?? (pass.GetBPLvAwardData(Level)?.GetAward(Index) is { } award ? PassGoods.Create(award) : null);

    public void Choose(uint level, int index)
    {
        (Level, Index, _offer) = (level, index, null);
        pass.ClickLvAwardDlg.Invoke();
    }

    public void Choose(BPShopData offer)
    {
        (Level, Index, _offer) = (0, -1, offer.GoodsData);
        pass.ClickLvAwardDlg.Invoke();
    }

    public void Clear() => (Level, Index, _offer) = (0, -1, null);
}

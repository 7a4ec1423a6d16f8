/*
 * Keeps the marks that tell what buying this card would do, and handles the press that buys all
 * missing copies at once. FreshSameCardCountTip stores the lowest star level owned and its count,
 * then sets IsExitSameCard. That setter and IsCanStarUp both end in ShowOwned, which draws the tip
 * from both flags and both numbers. HookLateUpdate calls FreshGoldTip to keep the price colour
 * current.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattleHeroCardElement
{
    static readonly Color _affordable = Color.White, _tooDear = Palette.Of("coral");

    bool _isDrag, _isCanStarUp, _isShowStarUpButton, _isExitSameCard;
    int _ownedStars, _ownedCount;

    public bool IsDrag
    {
        get => _isDrag;
        set
        {
            _isDrag = value;
            Anim.DoSetBool("IsDrag", value);
        }
    }

    /// <summary>Buying it completes a piece with more stars.</summary>
    public bool IsCanStarUp
    {
        get => _isCanStarUp;
        set
        {
            // Only switching on needs the right to act; false passes at any time, so ClearView can
            // reset the card.
            if (value && !BattleLogicHelper.MayAct)
                return;
            _isCanStarUp = value;
            CanStarFxPoint?.SetActive(value);
            PlayLoopAnim(BattleConfig.Instance.ChessmanAnimCfg.ExciteAnimName, value);
            ShowOwned();
        }
    }

    /// <summary>The player has the same hero already.</summary>
    public bool IsExitSameCard
    {
        get => _isExitSameCard;
        set
        {
            if (value && !BattleLogicHelper.MayAct)
                return;
            _isExitSameCard = value;
            ShowOwned();
        }
    }

    /// <summary>One press buys what is missing and combines it.</summary>
    public bool IsShowStarUpButton
    {
        get => _isShowStarUpButton;
        set
        {
            if (value && !BattleLogicHelper.MayAct)
                return;
            _isShowStarUpButton = value;
            Button_StarUp?.Node.SetActive(value);
        }
    }

    /// <summary>Counts the copies that a purchase would join: those with the fewest stars.</summary>
    public void FreshSameCardCountTip()
    {
        if (Data.IsNull || BattleWorld.instance is null)
            return;
        (_ownedStars, _ownedCount) = (int.MaxValue, 0);
        foreach (var piece in UIBattleHelper.GetOwnPieces())
        {
            if (piece.Res is not { } hero || hero.OneStarId != Data.Res!.OneStarId)
                continue;
            var stars = UIStarUpMountElement.StarsOf(hero);
            // Fewer stars restart the count: a two-star piece followed by two one-star pieces ends
            // as 1 star, count 2.
            if (stars < _ownedStars)
                (_ownedStars, _ownedCount) = (stars, 0);
            if (stars == _ownedStars)
                _ownedCount++;
        }
        // Set last, because the setter draws the tip from the two numbers above.
        IsExitSameCard = _ownedCount > 0;
    }

    public void OnClickShopStarUpButton()
    {
        if (Data.IsNull || !UIBattleHelper.CheckMayAct())
            return;
        var player = BattleLogicHelper.LockPlayer!;
        var (shop, id) = (player.playerCPPCore.shop_contents, (uint)Data.Res!.SheetData.id);
        // The slot must still hold this card's piece, or the request would buy another one.
        if (Pos < 0 || Pos >= shop.Count || shop[Pos].id != id)
            return;
        // With an upgrade_num of 3, one copy owned and a price of 2, the press needs 4 gold;
        // exactly 4 is enough.
        var missing = MatchRules.Game.upgrade_num - UIBattleHelper.CountCopies(player, id);
        if (player.playerCPPCore.current_gold < missing * (int)Data.Res.BuyPrice)
            UIBattleHelper.ShowErrorPopTips(BattleError.NoGold);
        else
            BattleLogicHelper.LockController.req_UpgradeChessCharacter(shop[Pos].handle);
    }

    /// <summary>The price is red as long as the purse is too small.</summary>
    public void FreshGoldTip()
    {
        if (Text_Gold == null || Data.IsNull || BattleLogicHelper.LockPlayer is not { } player)
            return;
        var color = Data.isInShop && player.playerCPPCore.current_gold < Data.Res!.BuyPrice ? _tooDear : _affordable;
        // Runs every frame, so the colour is written only when it changes.
        if (Text_Gold.Color != color)
            Text_Gold.Color = color;
    }

    /// <summary>The copies that the player has, or the stars of the piece that the purchase completes.</summary>
    void ShowOwned()
    {
        Fx_ExitCard?.SetActive(_isExitSameCard && !_isCanStarUp);
        if (SameCardTip == null)
            return;
        SameCardTip.Node.SetActive(_isExitSameCard);
        // Two one-star copies show as 1 star, count 2; once the purchase completes a piece, as 2
        // stars, count 1.
        if (_isExitSameCard)
            SameCardTip.FreshView(_isCanStarUp ? _ownedStars + 1 : _ownedStars, _isCanStarUp ? 1 : _ownedCount);
    }
}

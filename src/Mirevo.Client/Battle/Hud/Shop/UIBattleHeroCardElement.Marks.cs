namespace Mirevo.Client.Battle;

public partial class UIBattleHeroCardElement
{
    static readonly Color _affordable = Color.White, _tooDear = Palette.Of("coral");

    bool _isDrag, _isCanStarUp, _isShowStarUpButton, _isExitSameCard;

    static bool MayAct => BattleLogicHelper.LockPlayer is { IsCanPresenter: true };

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
            if (value && !MayAct)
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
            if (value && !MayAct)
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
            if (value && !MayAct)
                return;
            _isShowStarUpButton = value;
            Button_StarUp?.Node.SetActive(value);
        }
    }

    public void FreshSameCardCountTip()
    {
        if (Data.IsNull || BattleWorld.instance is not { } match)
            return;
        var hero = Data.Res!.SheetData.id / 10;
        var isOwned = false;
        foreach (var entity in match.uiDataSystem.GetChessFromPlayer(-1, BattleMiddlewareDataSystem.ChessType.HAND_SHIFT | BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT))
            isOwned |= new UIChessData(entity) is { IsNotNull: true } piece && piece.Res!.SheetData.id / 10 == hero;
        IsExitSameCard = isOwned;
    }

    public void OnClickShopStarUpButton()
    {
        if (!MayAct || Data.IsNull)
            return;
        var shop = BattleLogicHelper.LockPlayer!.playerCPPCore.shop_contents;
        if (Pos >= 0 && Pos < shop.Count && shop[Pos].id == Data.Res!.SheetData.id)
            BattleLogicHelper.LockController.req_UpgradeChessCharacter(shop[Pos].handle);
    }

    /// <summary>The price is red as long as the purse is too small.</summary>
    public void FreshGoldTip()
    {
        if (Text_Gold == null || Data.IsNull || BattleLogicHelper.LockPlayer is not { } player)
            return;
        var color = Data.isInShop && player.playerCPPCore.current_gold < Data.Res!.BuyPrice ? _tooDear : _affordable;
        if (Text_Gold.Color != color)
            Text_Gold.Color = color;
    }

    void ShowOwned() => Fx_ExitCard?.SetActive(_isExitSameCard && !_isCanStarUp);
}

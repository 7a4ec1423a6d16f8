namespace Mirevo.Client.Battle;

/// <summary>How many pieces are on the board, and how many there may be.</summary>
sealed class PieceCount(UIBattleInfoPanel hud)
{
    /// <summary>Fewer pieces than the level allows, as many, or more.</summary>
    static readonly Color[] _colors = [Palette.Of("paper"), Palette.Of("leaf"), Palette.Of("coral")];

    /// <summary>They are to be counted again.</summary>
    public bool IsChanged { get; set; } = true;

    public void Update()
    {
        if (!IsChanged)
            return;
        IsChanged = false;
        UIBattleMirevoPresenter.Instance.ShowOverLimitChess();
        if (BattleLogicHelper.Context.currentPhase is not (ERoundPhase.RP_BUILD_FORMATION or ERoundPhase.RP_WAITING_OTHER_PLAYER
            or ERoundPhase.RP_PREPARE_BATTLE))
            return;
        var player = BattleLogicHelper.LockPlayer!;
        var (pieces, most) = (player.GetBattleCardCount(false), player.playerCPPCore.current_level);
        var look = Math.Sign(pieces - most) + 1;
        hud.ImageSwitch_ChessmanCountTip.SetImage(look);
        hud.Text_ChessmanCount.Content = $"{pieces}/{most}";
        hud.Text_ChessmanCount.Color = _colors[look];
    }
}

namespace Mirevo.Client.Battle;

/// <summary>What team mates do with each other's pieces.</summary>
public partial class BattleHeroTipElement
{
    const int GivePrice = 0;

    public Button Button_Give, Button_AskFor, Button_ShareCardReturn;
    public Node SideButtonContent, Rect_GiveMoney;
    public Text Text_GiveMoney;

    /// <summary>Tells how pieces are given.</summary>
    public UIGuideTipConfig GuideTip_Give;

    /// <summary>Where the last piece of the team mate went.</summary>
    [NotAuthored] public int preAvaliableSlot;

    bool _isTeamMatch, _canAsk;

    static IClientCallbackPlayerController Controller => BattleLogicHelper.HostController;

    public void OnGiveChessman()
    {
        if (CardShowData is null || !BattleLogicHelper.MayAct)
            return;
        GuideTip_Give.GuideData.ConfirmCallback = SendGiveCommand;
        UISecondaryPopupView.OpenView(GuideTip_Give.GuideData, static () => Localization.GetText("UIBattle_Team_02", [GivePrice]));
    }

    /// <summary>The question only explains: pieces are given by dragging them.</summary>
    public void SendGiveCommand() { }

    /// <summary>Takes a piece from the team mate's board, or asks for one of its kind.</summary>
    public void OnAskForChessman()
    {
        if (CardShowData is not { ChessData: { IsNotNull: true } piece } || !UIBattleHelper.CheckNoPause())
            return;
        var (shown, host) = (BattleLogicHelper.LockPlayer, BattleLogicHelper.HostPlayer);
        if (shown is not null && shown == host?.Teammate && !piece.isTempChess && !piece.isShareTarget && piece.playerIndex == shown.ID)
        {
            if (!MayLend())
                return;
            Controller.req_TakeTeammateShareChess(piece.CharacterData.handle, GetAvaliableShareSlotsPos());
        }
        else
            Controller.req_RequestTeamMateChess((uint)piece.Res!.SheetData.id);
        UIBattleMirevoPresenter.Instance.SetChessmanInfoActive(false, default);
    }

    /// <summary>Ends the sharing of a piece, on either side.</summary>
    public void OnReturnShareChessman()
    {
        if (CardShowData is not { ChessData: { IsNotNull: true } piece }
            || BattleLogicHelper.LockPlayer is not { Teammate: not null } shown || !UIBattleHelper.CheckNoPause() || !MayLend())
            return;
        var isOwnBoard = shown == BattleLogicHelper.HostPlayer;
        var info = piece.CharacterInfo;
        Controller.req_CancelTeamMateShareChess((uint)(isOwnBoard == piece.isShareTarget
            ? info.share_target_hadnle : info.share_src_handle));
        UIBattleMirevoPresenter.Instance.SendMoveChessmanCallback(CommandMoveChessman.EMoveType.RemoveShare, piece,
            CommandExecResult.Success, false);
    }

    /// <summary>The first free place for shared pieces. If there is none, the taken ones in turn.</summary>
    public int GetAvaliableShareSlotsPos()
    {
        var slots = BattleLogicHelper.HostPlayer!.playerCPPCore.ShadowSlot;
        var count = slots.Count;
        for (var i = 0; i < count; i++)
            if (slots[i].SrcHandle == 0)
                return preAvaliableSlot = i;
        return preAvaliableSlot = preAvaliableSlot + 1 < count ? preAvaliableSlot + 1 : 0;
    }

    /// <summary>Copies come and go only while the boards can change. Otherwise tells so.</summary>
    static bool MayLend()
    {
        var mayLend = UIBattleMirevoPresenter.Instance.CanOperationChessman;
        if (!mayLend)
            UIBattleHelper.ShowErrorPopTips(BattleError.PiecesStay);
        return mayLend;
    }

    void BindTeamButtons()
    {
        Button_Give.OnClick.Add(OnGiveChessman);
        Button_AskFor.OnClick.Add(OnAskForChessman);
        Button_ShareCardReturn.OnClick.Add(OnReturnShareChessman);
        Text_GiveMoney.Content = Utility.ToCachedString(GivePrice);
        Rect_GiveMoney.SetActive(GivePrice > 0);
    }

    void FreshTeamButtons(CardShowView shown)
    {
        var player = BattleLogicHelper.LockPlayer!;
        var (canAsk, canGive, canReturn) = (_canAsk, CanGive(shown, player), CanReturn(shown, player));
        Button_AskFor.Node.SetActive(canAsk);
        Button_Give.Node.SetActive(canGive);
        Button_ShareCardReturn.Node.SetActive(canReturn);
        var isPlaceTaken = UIEquipComposeTreePanel.Instance is { IsOpen: true };
        SideButtonContent.SetActive((canAsk || canGive || canReturn) && !isPlaceTaken);
    }

    static bool CanAsk(CardShowView shown) =>
        BattleLogicHelper.CreateInfo is { IsWatch: false, Mode: BattleMode.MirevoTeam } && shown.IsHero
        && BattleLogicHelper.HostPlayer is { playerCPPCore.is_dead: false }
        && shown.ChessData is not { IsNotNull: true, isShareSource: true }; // it is lent already

    static bool CanGive(CardShowView shown, ChessPlayerBridge player) =>
        !BattleLogicHelper.CreateInfo!.IsWatch && BattleLogicHelper.ModeCfg.Double.CanShareChess
        && player is { IsCanPresenter: true, CanGiveChessman: true }
        && shown is { IsHero: true, ChessData: { isInShareSlot: false } piece } && piece.playerIndex == player.ID
        && (!piece.isInBoard || player.IsModifiable);

    static bool CanReturn(CardShowView shown, ChessPlayerBridge player) =>
        shown.IsHero && player.Teammate is { } mate && shown.ChessData is var piece
        && (piece.playerIndex == player.ID || piece.playerIndex == mate.ID)
        && (player.IsCanPresenter || mate.IsCanPresenter) && (piece.isShareSource || piece.isShareTarget);
}

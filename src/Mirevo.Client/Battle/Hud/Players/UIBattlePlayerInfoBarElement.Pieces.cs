/*
 * Draws the pieces and synergies of the player in the details row. Changes only set
 * _isChessmanChange; HookUpdate calls FreshPieces while the window is shown, so several changes
 * between two frames cost one redraw. TakeIcons borrows the piece icons up front, whereas synergy
 * signs are added when first needed and then reused. ReturnIcons gives both back to the pool.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattlePlayerInfoBarElement
{
    const int MostPieces = 10, MostSigns = 5;

    public RectNode RaceGroupPoint, ProfessionGroupPoint;

    /// <summary>Parent of the pictures of the pieces.</summary>
    public RectNode BattleArrayPoint;

    readonly List<UIHeroSimpleIconElement> _showChessmans = [];
    readonly List<UIBattleGroupBuffTip> _showRaceTotems = [], _showProfessionTotems = [];
    readonly List<ChessCardData> _curCards = [];
    bool _isChessmanChange;

    /// <summary>The pieces or synergies have changed, or others are wanted.</summary>
    public void FreshPlayerInfo() => _isChessmanChange = true;

    void FreshPieces()
    {
        if (!_isChessmanChange)
            return;
        _isChessmanChange = false;
        ReadPieces(UIBattlePlayerPanel.Instance.IsSwitchBattleChessman);
        // Goes by the icons, not the pieces: icons left over are closed, and pieces beyond the
        // last icon aren't drawn.
        for (var i = 0; i < _showChessmans.Count; i++)
        {
            if (i < _curCards.Count)
                _showChessmans[i].FreshView(_curCards[i], true, UIHeroSimpleIconElement.ETriggerTipTp.Click, null, true);
            else
                _showChessmans[i].CloseView();
        }
        ShowSigns(_showRaceTotems, RaceGroupPoint, isClass: false);
        ShowSigns(_showProfessionTotems, ProfessionGroupPoint, isClass: true);
        GrayScript.DysFreshGray();
    }

    void ReadPieces(bool isBoard)
    {
        _curCards.Clear();
        if (isBoard)
        {
            Player!.GetBattleChessCards(_curCards);
            return;
        }
        var bench = Player!.playerCPPCore.current_bag[0];
        // A handle of 0 marks an empty slot. The card keeps its slot number although the icons
        // close up: with slots 0 and 2 taken, the second icon shows the piece from slot 2.
        for (int i = 0, count = bench.Count; i < count; i++)
            if (bench[i] is { handle: not 0 } piece)
                _curCards.Add(new(piece, Player.ID, ChessmanCardState.OnHand, i, 0));
    }

    void ShowSigns(List<UIBattleGroupBuffTip> signs, RectNode place, bool isClass)
    {
        var shown = 0;
        foreach (var synergy in UIBattleHelper.GetIdentityOrder(Player!.IdentityEffects, true))
        {
            if (synergy.Res.IsClass != isClass || shown == MostSigns)
                continue;
            // A sign is added only when those at hand are used up. If none can be had, the synergy
            // is left out and shown stays as it is.
            if (shown == signs.Count && UIBattleHelper.GetBattleGroupBuffTip(place) is { } added)
                signs.Add(added);
            if (shown < signs.Count)
                signs[shown++].FreshView(synergy, UIBattleGroupBuffTip.ShowType.None);
        }
        // Signs from an earlier, longer list are kept for later but emptied.
        for (var i = shown; i < signs.Count; i++)
            signs[i].ClearView();
    }

    void TakeIcons()
    {
        for (var i = 0; i < MostPieces; i++)
        {
            // Ends with fewer icons if one can't be had; FreshPieces copes, since it counts the
            // list.
            if (UIBattleHelper.GetChessmanSimpleElement(BattleArrayPoint) is not { } icon)
                return;
            icon.CloseView();
            _showChessmans.Add(icon);
        }
    }

    void ReturnIcons()
    {
        foreach (var icon in _showChessmans)
        {
            icon.CloseView();
            SceneObjectPoolMgr.Recycle(icon.Node);
        }
        foreach (var sign in _showRaceTotems.Concat(_showProfessionTotems))
        {
            sign.ClearView();
            SceneObjectPoolMgr.Recycle(sign.Node);
        }
        // The elements belong to the pool now. Lists that kept them would return them twice and
        // mix them with those of the next player.
        _showChessmans.Clear();
        _showRaceTotems.Clear();
        _showProfessionTotems.Clear();
    }
}

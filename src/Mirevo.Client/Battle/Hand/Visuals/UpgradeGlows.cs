namespace Mirevo.Client.Battle;

/// <summary>Glows under the pieces that the card in the hand would upgrade. Only a few cards do that.</summary>
sealed class UpgradeGlows
{
    readonly List<Node> _glows = [];

    public void Show(UIChessData card)
    {
        Clear();
        if (card.IsNull || card.isInShareSlot
            || UIBattleHelper.GetCanUpgradeListByUseCard((uint)card.Res!.SheetData.id) is not { Count: > 0 } upgraded)
            return;
        if (UIBattleMirevoPresenter.Instance.CanOperationChessman)
            foreach (var entity in BattleWorld.instance!.uiDataSystem.GetChessFromPlayer(-1,
                BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT))
                if (new UIChessData(entity) is { IsNotNull: true } piece && upgraded.Contains((uint)piece.Res!.SheetData.id))
                    Add(piece.ModelRoot);
        foreach (var place in UIChessmanPresenterPanel.Instance.HandCards)
            place.IsCanStarUpBySkillEffect = place.Data.IsNotNull
                && upgraded.Contains((uint)place.Data.Res!.SheetData.id) && Add(place.Node);
    }

    public void Clear()
    {
        if (_glows.Count == 0)
            return;
        foreach (var place in UIChessmanPresenterPanel.Instance?.HandCards ?? [])
            place.IsCanStarUpBySkillEffect = false;
        foreach (var glow in _glows)
            SceneObjectPoolMgr.Recycle(glow);
        _glows.Clear();
    }

    bool Add(Node? piece)
    {
        if (piece == null || SceneObjectPoolMgr.Alloc(BattleConfig.Instance.EffEggCanUpgradeEffect?.Res, piece) is not { } glow)
            return false;
        _glows.Add(glow);
        return true;
    }
}

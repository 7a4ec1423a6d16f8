/*
 * Puts a pooled effect on the pieces that count toward a synergy, and sends trails from pieces on
 * the board to a sign. Both paths get their pieces from PiecesOf, which filters entities by
 * synergy id. Marks are held in _marks until Clear hands them back to the pool, and Mark clears
 * first, so one synergy is marked at a time.
 */
namespace Mirevo.Client.Battle;

/// <summary>Marks the pieces of a synergy, and lets them light its sign when it rises.</summary>
sealed class SynergyGlow
{
    const string Trail = "Effect/Templates/UI:ui_buffActive";
    const float MarkScale = 1.2f, TrailTime = 2;

    readonly List<Node> _marks = [];

    /// <summary>All pieces of the player being watched, on bench and board.</summary>
    public void Mark(IdentityData synergy)
    {
        Clear();
        foreach (var piece in PiecesOf(synergy.Id,
            BattleMiddlewareDataSystem.ChessType.HAND_SHIFT | BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT))
        {
            // A piece for which the pool yields no effect is passed over, and the others still get
            // theirs.
            if (SceneObjectPoolMgr.Alloc(synergy.SelectEffect, piece) is not { } mark)
                continue;
            mark.SetLayer(Layers.Default, true);
            mark.LocalScale = new Vector3(MarkScale);
            _marks.Add(mark);
        }
    }

    public void Clear()
    {
        foreach (var mark in _marks)
            SceneObjectPoolMgr.Recycle(mark);
        // Emptied after recycling, so that a second Clear doesn't hand the same nodes to the pool
        // again.
        _marks.Clear();
    }

    /// <summary>A light flies from each piece on the board to the sign.</summary>
    public static void Fly(IdentityData synergy, Node sign)
    {
        if (!UIBattleEffectRoot.HasInstance)
            return;
        foreach (var piece in PiecesOf(synergy.Id, BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT))
        {
            if (SceneObjectPoolMgr.Alloc(Trail, UIBattleEffectRoot.Instance.Node) is not { } light)
                continue;
            var trail = light.GetOrAdd<FXChainMoveTrail>();
            (trail.BornEffectPath, trail.Duartion) = (synergy.SelectEffect, TrailTime);
            trail.Play(piece, sign);
        }
    }

    static List<Node> PiecesOf(uint synergy, BattleMiddlewareDataSystem.ChessType where)
    {
        var found = new List<Node>();
        // The pattern drops entities without data, resource or model, so each node in the result
        // can carry an effect.
        foreach (var entity in BattleWorld.instance!.uiDataSystem.GetChessFromPlayer(-1, where))
            if (new UIChessData(entity) is { IsNotNull: true, Res: { } hero, ModelRoot: { } model }
                && hero.CheckIdentityTypeByValue(synergy))
                found.Add(model);
        return found;
    }
}

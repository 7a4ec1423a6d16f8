/*
 * Resolves an entity that shows a piece to the piece behind it, then reads card and owner from the
 * battle core. Links are followed in a fixed order: ghost to attached piece, figure to its
 * attachEntity, owned piece to its sourceChess. The entity reached last becomes sourceEntity,
 * which equality and IsNull rely on.
 */
namespace Mirevo.Client.Battle;

public partial struct UIChessData
{
    /// <param name="entity">A piece, or anything that shows one.</param>
    public UIChessData(Entity entity)
    {
        if (!Entities.Exists(entity))
            return;
        if (TryGet<ForeastChess>(entity, out var ghost))
        {
            // With no piece to follow, the card comes from the entity's config row and
            // chessPointer stays empty, so isTempChess is true.
            if (ghost.attachChessEntity == default)
            {
                sourceEntity = entity;
                Res = ResOfRow(entity);
                playerIndex = Entities.Get<PlayerOwner>(entity).playerIndex;
                return;
            }
            entity = ghost.attachChessEntity;
        }
        if (TryGet<AreaPerformerData>(entity, out var figure))
            entity = figure.attachEntity;
        // Leaves before sourceEntity is set, so the result equals the default value.
        if (TryGet<Chess>(entity, out var piece) && piece.isSharedPosition && !Entities.Exists(piece.attachSharedEntity))
            return;
        if (TryGet<OwnedChess>(entity, out var owned) && Entities.Exists(owned.sourceChess))
            entity = owned.sourceChess;
        sourceEntity = entity;
        // Without a native pointer Res stays null, so IsNull is true although sourceEntity is set.
        if (!TryGet<CPPPtr>(entity, out var native))
            return;
        if (Has<Chess>(entity))
        {
            chessPointer = new ChessPresentation(native.cppPointer, false);
            Res = BattleChessCardResManager.Instance.GetResById(chessPointer.info.character.id);
            playerIndex = chessPointer.info.owner_idx;
            return;
        }
        var fighter = new BattleCharacter(native.cppPointer, false);
        Res = fighter.id == 0 ? null : BattleChessCardResManager.Instance.GetResById((uint)fighter.id);
        playerIndex = fighter.player_index;
    }

    static ChessCardRes? ResOfRow(Entity entity) =>
        BattleCharacterConfigManager.TryGetRowOf(entity, Entities, out var row)
            ? BattleChessCardResManager.Instance.GetResById((uint)row.id) : null;
}

namespace Mirevo.Client.Battle;

/// <summary>A piece, wherever it is for sale or stands.</summary>
public class FollowChessman : BaseFollow
{
    const uint Heroes = 10000;

    /// <summary>In the shop, the row of the piece; elsewhere its entity, the hero alone, such as 1001, or 0 for any.</summary>
    public uint EntityResId;

    public ChessmanCardState State;

    /// <summary>In the shop, the mark surrounds all of them: they lie side by side.</summary>
    public bool IsForAll;

    protected override bool IsChanging => true;

    protected override RectNode? End => IsForAll ? FindInShop(isFirst: true) : null;

    protected override Node? FindTarget() => State switch
    {
        ChessmanCardState.InShop => FindInShop(isFirst: false),
        ChessmanCardState.OnHand => FindOnBench(),
        ChessmanCardState.InBattle => FindOnBoard(),
        _ => null,
    };

    protected override Node? FigureOf(Node target) => State switch
    {
        ChessmanCardState.InBattle => target,
        ChessmanCardState.OnHand => target.Get<HeroCardElement>()?.Data.ModelRoot,
        _ => null,
    };

    /// <param name="isFirst">Else the last one, if there are several.</param>
    RectNode? FindInShop(bool isFirst)
    {
        RectNode? found = null;
        if (UIHeroSelectPanel.Instance is { } shop)
            foreach (var card in shop.HeroSelectList)
                if (card.Data.IsNotNull && card.Data.Res!.SheetData.id == EntityResId && !(isFirst && found is not null))
                    found = card.RectNode;
        return found;
    }

    Node? FindOnBench()
    {
        if (UIChessmanPresenterPanel.Instance is { } bench)
            foreach (var card in bench.HandCards)
                if (card.Data.IsNotNull && IsMeant(card.Data.Res!.EntityResId))
                    return card.Node;
        return null;
    }

    Node? FindOnBoard()
    {
        if (BattleWorld.instance is { } world)
            foreach (var entity in world.uiDataSystem.GetChessFromPlayer(-1, BattleMiddlewareDataSystem.ChessType.BOARD_SHIFT))
                if (new UIChessData(entity) is { Res: { } row } piece && IsMeant(row.EntityResId))
                    return piece.ModelRoot;
        return null;
    }

    bool IsMeant(uint entity) => EntityResId == 0 || (EntityResId < Heroes ? entity / 1000 : entity) == EntityResId;
}

namespace Mirevo.Client.Battle;

public static partial class UIBattleHelper
{
    /// <summary>A piece, a card or an item hangs on the pointer: nothing may open under it.</summary>
    public static bool IsHandFull => UIBattleMirevoPresenter.Instance is { IsDragChessman: true } || IsDragEquip;

    /// <summary>Whatever opens by itself has to wait: the hand is full, or the camera so close that no window is seen.</summary>
    public static bool IsBusy => IsHandFull || UIBattleMirevoPresenter.Instance is { IsZoomIn: true };

    /// <summary>An item from the warehouse or from a piece hangs on the pointer.</summary>
    public static bool IsDragEquip =>
        UIBattleEquipPanel.Instance is { IsDragEquip: true } || BattleHeroTipElement.Instance is { IsDragEquip: true };

    /// <summary>The piece that an object stands for: a card of the shop, a place on a bench, or a cell.</summary>
    /// <returns>Whether there is one.</returns>
    public static (bool, UIChessData) GetSelectChessmanData(Node? obj)
    {
        var piece = default(UIChessData);
        if (obj == null)
            return (false, piece);
        if (UIBattleMirevoPresenter.Instance is not { CanOperationChessman: true }
            && GetEntityByGridChess(obj) is var entity && entity != default)
            return (true, new UIChessData(entity));
        piece = GetSelectChessmanData(obj, false);
        return (piece.IsNotNull, piece);
    }

    /// <summary>Empty if there is none.</summary>
    /// <param name="isAllCamp">Makes no difference.</param>
    public static UIChessData GetSelectChessmanData(Node? obj, bool isAllCamp)
    {
        if (GetInputSelectHandChessmanData(obj) is { IsNotNull: true } card)
            return card;
        return GetEntityByGridChess(obj) is var entity && entity != default ? new UIChessData(entity) : default;
    }

    /// <summary>The same without cells.</summary>
    public static UIChessData GetInputSelectHandChessmanData(Node? obj)
    {
        if (obj?.Get<UIBattleHeroCardElement>() is { Data.IsNotNull: true } card)
            return card.Data;
        return obj?.Get<HeroCardElement>() is { Data: { IsNotNull: true } piece }
            && (piece.isInShareSlot || piece.playerIndex == BattleLogicHelper.LockPlayer?.ID) ? piece : default;
    }

    /// <summary>What stands on the cell. The null entity for none.</summary>
    public static Entity GetEntityByGridChess(Node? obj) =>
        obj?.Get<BattleChessGrid>() is { } cell ? FindOnBoard(cell.GridX, cell.GridY) : default;

    /// <summary>Empty for a free cell.</summary>
    public static UIChessData FindUIChessDataFromXY(int x, int y) =>
        FindOnBoard(x, y) is var entity && entity != default ? new UIChessData(entity) : default;

    static Entity FindOnBoard(int x, int y) => BattleWorld.instance?.uiDataSystem.FindCurrentAreaChessPerformerInBoard(x, y) ?? default;
}

/*
 * Is true while either a piece or an item is being dragged; a panel that is missing counts as no
 * drag.
 */
namespace Mirevo.Client.Battle;

/// <summary>Something hangs on the pointer.</summary>
public class PresenterChessmanOrEquip : EqualData
{
    public bool IsPresenter;

    public override bool GetSetValue() => IsPresenter;

    public override bool GetCurValue() =>
        UIBattleMirevoPresenter.Instance is { IsDragChessman: true } || UIBattleEquipPanel.Instance is { IsDragEquip: true };
}

/*
 * Each frame, a share place decides whether its piece can be pressed and which glow invites the
 * player to lend one, swapping the pooled effect only when the choice changes.
 */
namespace Mirevo.Client.Battle;

public partial class HeroCardElement
{
    const string FreePlace = "Effect/Templates/Common:Common_Scene_fagnzhi",
        FreeForThis = "Effect/Templates/Common:Common_Scene_fagnzhi_qiang";

    Node? _shareEffect;
    string _shownEffect = "";

    /// <summary>A piece could be shared here.</summary>
    public bool CheckShareAreaEffectActive()
    {
        // Only the watched player's own empty places qualify, and only while that player may act
        // as presenter.
        if (GridType != EGridType.Share || Data.IsNotNull
            || BattleLogicHelper.LockPlayer is not { IsCanPresenter: true } player || player.ID != OwnId)
            return false;
        // One shadow slot without a source is enough; if all are in use, nothing more can be lent.
        var slots = player.playerCPPCore.ShadowSlot;
        for (int i = 0, count = slots.Count; i < count; i++)
            if (slots[i].SrcHandle == 0)
                return true;
        return false;
    }

    protected override void HookUpdate()
    {
        if (GridType != EGridType.Share)
            return;
        // Install must have made the body. It is off during a drag so that the press reaches the
        // place behind it.
        _body!.Enabled = Data.IsNotNull && UIBattleMirevoPresenter.Instance is { IsDragChessman: false };
        var wanted = !CheckShareAreaEffectActive() ? ""
            : UIBattleMirevoPresenter.Instance?.CurPresenterChessman.isShareSource == true ? FreeForThis
            : FreePlace;
        if (wanted == _shownEffect)
            return;
        // Remembered by name even if no effect could be had, so the pool is not asked again every
        // frame.
        _shownEffect = wanted;
        SceneObjectPoolMgr.Recycle(_shareEffect);
        _shareEffect = wanted == "" ? null : SceneObjectPoolMgr.Alloc(wanted, Node);
    }
}

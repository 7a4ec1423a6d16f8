/*
 * Puts a mark on each piece that the core lists in need_retrive. ShowOverLimitChess takes the old
 * marks away and merely raises a flag; FreshOverLimitEffect later reads the list and fills
 * CachOverChessEffect, which RecycleOverLimitChess empties into the pool.
 */
namespace Mirevo.Client.Battle;

public partial class UIBattleMirevoPresenter
{
    const string TooMany = "Effect/Templates/UI/juneixuetiao:UI_zc_fangzhi_01_stop";

    /// <summary>Marks of the pieces that have to leave the board.</summary>
    [NotAuthored] public readonly List<Node> CachOverChessEffect = [];

    [NotAuthored] public bool ForceHiddenOverLimitEffect;

    bool _isNeedFreshLimitEffect;

    /// <summary>Marks the pieces beyond what the level allows, late in this frame.</summary>
    public void ShowOverLimitChess()
    {
        RecycleOverLimitChess();
        if (BattleLogicHelper.MayAct)
            _isNeedFreshLimitEffect = Phase == ERoundPhase.RP_BUILD_FORMATION;
    }

    public void FreshOverLimitEffect()
    {
        // While the marks are force-hidden the flag stays up, so the request waits until the
        // hiding ends.
        if (!_isNeedFreshLimitEffect || ForceHiddenOverLimitEffect)
            return;
        _isNeedFreshLimitEffect = false;
        var handles = Player!.playerCPPCore.need_retrive;
        // A null native pointer means that there is no list, and its Count must not be read.
        var count = handles.swigCPtr == 0 ? 0 : handles.Count;
        SceneTemplatesArea.Instance.ShowOverMaxCheess(count > 0);
        for (var i = 0; i < count; i++)
        {
            if (Player.GetBattleCardByHandle(handles[i]).ModelRoot is not { } figure
                || SceneObjectPoolMgr.Alloc(TooMany, figure) is not { } mark)
                continue;
            // Cancels the scale of the figure: at scale 2 the mark gets 0.5 and keeps its usual
            // size.
            mark.LocalScale = Vector3.One / figure.LocalScale;
            CachOverChessEffect.Add(mark);
        }
    }

    public void RecycleOverLimitChess()
    {
        foreach (var mark in CachOverChessEffect)
            SceneObjectPoolMgr.Recycle(mark);
        CachOverChessEffect.Clear();
        if (SceneTemplatesArea.HasInstance)
            SceneTemplatesArea.Instance.ShowOverMaxCheess(false);
    }
}

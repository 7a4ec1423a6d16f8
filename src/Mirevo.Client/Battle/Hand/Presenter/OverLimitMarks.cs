/*
 * Hangs a warning on the figure of each piece listed in need_retrive. ShowSoon removes old marks
 * and raises a flag during formation; Update draws once and lowers it, so a changed list needs
 * another ShowSoon. Clear gives the marks back to the pool.
 */
namespace Mirevo.Client.Battle;

/// <summary>Marks the pieces beyond what the level allows: they have to leave the board.</summary>
sealed class OverLimitMarks(UIBattleMirevoPresenter hand)
{
    const string TooMany = "Effect/Templates/UI/juneixuetiao:UI_zc_fangzhi_01_stop";

    bool _isDue;

    public List<Node> Marks { get; } = [];

    /// <summary>Late in this frame, when the match has told all.</summary>
    public void ShowSoon()
    {
        Clear();
        if (BattleLogicHelper.MayAct)
            _isDue = BattleLogicHelper.Context is { swigCPtr: not 0, currentPhase: ERoundPhase.RP_BUILD_FORMATION };
    }

    public void Update()
    {
        // While the effect is hidden the flag stays up, so the marks appear once it is allowed
        // again.
        if (!_isDue || hand.ForceHiddenOverLimitEffect)
            return;
        _isDue = false;
        var player = BattleLogicHelper.LockPlayer!;
        var handles = player.playerCPPCore.need_retrive;
        var count = handles.swigCPtr == 0 ? 0 : handles.Count;
        SceneTemplatesArea.Instance.ShowOverMaxCheess(count > 0);
        for (var i = 0; i < count; i++)
        {
            if (player.GetBattleCardByHandle(handles[i]).ModelRoot is not { } figure
                || SceneObjectPoolMgr.Alloc(TooMany, figure) is not { } mark)
                continue;
            // Cancels the figure's own scale: at 2 the mark gets 0.5 and keeps its size.
            mark.LocalScale = Vector3.One / figure.LocalScale;
            Marks.Add(mark);
        }
    }

    public void Clear()
    {
        foreach (var mark in Marks)
            SceneObjectPoolMgr.Recycle(mark);
        Marks.Clear();
        if (SceneTemplatesArea.HasInstance)
            SceneTemplatesArea.Instance.ShowOverMaxCheess(false);
    }
}

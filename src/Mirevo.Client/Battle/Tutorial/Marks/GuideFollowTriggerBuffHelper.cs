namespace Mirevo.Client.Battle;

/// <summary>Marks the signs of the first synergy that works, above all pieces that have it. Looks once.</summary>
public class GuideFollowTriggerBuffHelper : GuideMarks
{
    protected override void HookLateUpdate() { }

    protected override void MarkAll()
    {
        if (UIBattleGroupBuffPanel.Instance is not { ActiveBuffs: [{ } first, ..] }
            || UIChessmanInfoShowPresenter.Instance is not { } overhead)
            return;
        foreach (var piece in overhead.ChessmanMount.RoleMountElements)
            if (piece.TotemView is { Data.IsNotNull: true } signs && signs.IdentityToObjDict.TryGetValue(first.Data.Id, out var sign))
                Mark(sign);
    }
}

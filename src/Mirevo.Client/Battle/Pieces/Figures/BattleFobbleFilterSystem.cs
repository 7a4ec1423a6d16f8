namespace Mirevo.Client.Battle;

/// <summary>In matches for beans others can't see what stands on a bench: all such pieces look the same.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleInfoChangedGroup))]
[RunAfter(typeof(BattleForecastEnemySystem))]
public sealed class BattleFobbleFilterSystem : EntitySystem
{
    Query _moved = null!;

    protected override void OnCreate() =>
        _moved = Find().With<CurrentModelPath, RefreshTrans, OwnedChess, ChessPerformer>().Changed<RefreshTrans>().Build();

    protected override void OnUpdate()
    {
        if (!FobblesHelper.FobblesModeEnable || BattleLogicHelper.CreateInfo is not { IsWatch: false })
            return;
        foreach (var piece in _moved.Each())
        {
            if (!Entities.TryGet<CPPPtr>(Entities.Get<OwnedChess>(piece).sourceChess, out var native))
                continue;
            ref var path = ref Entities.Write<CurrentModelPath>(piece);
            if (path.backupResPath == 0)
                path.backupResPath = path.resPath;
            var isMasked = FobblesHelper.CheckChessInfoMaskEnable(new ChessPresentation(native.cppPointer, false).info);
            var wanted = isMasked ? StringMap.Instance.GetKey(FobblesHelper.MaskChessModel) : path.backupResPath;
            if (wanted == path.resPath)
                continue;
            path.resPath = wanted;
            if (Entities.TryGet<SinglePerformerData>(piece, out var shown) && Entities.Exists(shown.model))
                ShowAnew(piece, shown.model);
        }
    }

    void ShowAnew(Entity piece, Entity model)
    {
        Entities.GetObject<PoolNodePerformer>(model)?.attachNode.FreeSelf(false);
        After.Remove<SinglePerformerData>(piece);
        After.Remove<VisibleState>(piece);
        After.Add<VisibleDirtyFlag>(piece);
    }
}

namespace Mirevo.Client.Battle;

/// <summary>Frees the pieces that are gone and applies what the group has asked for.</summary>
[BattleSystem, NoAutoCreate, RunIn(typeof(BattleEnterGroup))]
public sealed class BattleEnterGroupEndOfFrame : EndFrameEntityCommandSystemBase
{
    /// <summary>Pieces that the battle core has removed. They live on until the end of the group.</summary>
    public readonly List<nint> delayRemovedChess = [];

    /// <summary>Null before the first match.</summary>
    public static BattleEnterGroupEndOfFrame? s_instance { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        s_instance = this;
    }

    protected override void OnUpdate()
    {
        foreach (var piece in delayRemovedChess)
            DestroyEntity(ChessBridge.Free(piece), false);
        delayRemovedChess.Clear();
        base.OnUpdate();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        s_instance = null;
    }
}

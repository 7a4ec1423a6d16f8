namespace Mirevo.Client.Battle;

/// <summary>Lights up a piece that has been given an item.</summary>
static class EquipGlow
{
    const string Effect = "Effect/Templates/UI:ui_zhuangbeiguang";
    const float Duration = 3;

    public static void Play(UIChessData piece)
    {
        if (UIBattleHelper.StandOf(piece) is { } place && SceneObjectPoolMgr.Alloc(Effect, place) is { } glow)
            Scheduler.Instance.AddSingleTask(() => SceneObjectPoolMgr.Recycle(glow), Duration);
    }
}

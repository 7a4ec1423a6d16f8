namespace Mirevo.Client.Battle;

/// <summary>Plays the fights of a round, step by step.</summary>
[BattleSystem, NoAutoCreate, RunIn(typeof(BattleEnterGroup))]
public sealed class BattleCommandSystem : EntitySystem
{
    /// <summary>A fight is being shown.</summary>
    [Pending]
    public bool isVideoReady => false;

    public void BeginBattle() { }

    [Pending]
    public void ProcessLastRunTime(float lastRunTime) { }

    [Pending]
    public void ClearVideo() { }

    [Pending]
    public void GeneratePlayerVideo(int round, int index, nint buff) { }

    [Pending]
    public bool CheckRoundInValid(int round) => false;

    [Pending]
    protected override void OnUpdate() { }
}

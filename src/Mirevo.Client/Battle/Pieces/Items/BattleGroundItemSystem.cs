namespace Mirevo.Client.Battle;

/// <summary>Lets items fall down and lie on the boards.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleEnterGroup))]
public sealed class BattleGroundItemSystem : EntitySystem
{
    /// <summary>Shows what a fighter drops as it falls.</summary>
    /// <param name="dropIndex">The creep's place in its round.</param>
    [Pending]
    public void PushShowGroundItem(int dropIndex, uint currentRound, PlayerPresentation player) { }

    /// <summary>Shows an item that somebody has given.</summary>
    [Pending]
    public void PushShowGroundItem(uint handle, PlayerPresentation player) { }

    [Pending]
    protected override void OnUpdate() { }
}

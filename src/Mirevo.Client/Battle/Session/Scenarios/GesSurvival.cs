/*
 * Opens the finish window with the local player's rank plus one, so rank 0 shows as 1, and runs
 * until that window is gone. Without a local player it ends at once.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Shows the player's place until that is closed.</summary>
[BattleMode(BattleMode.Mirevo)]
public class GesSurvival : BattleEndScenario
{
    protected override IEnumerator RunRoutine()
    {
        if (BattleLogicHelper.HostPlayer is not { } player)
            yield break;
        UIBattlePlayerFinish.ShowAllFinish((uint)player.playerCPPCore.rank + 1);
        while (UIBattlePlayerFinish.HasInstance)
            yield return null;
    }

    /// <summary>
    /// After Cancel the window may still be open.
    /// </summary>
    protected override void OnStop() => UIBattlePlayerFinish.DestroyInstance();
}

/// <summary>The same for pairs.</summary>
[BattleMode(BattleMode.MirevoTeam)]
public class BesMirevoTeam : GesSurvival;

namespace Mirevo.Client.Battle;

/// <summary>Under the banner of a fight: who the opponent is, and how often they have met.</summary>
public class UIBattleGameStartExt : Component
{
    public Text Text_BattleStart_PlayerName, Text_BattleStart_BattleInfo;

    public void FreshView()
    {
        var player = BattleLogicHelper.LockPlayer!.playerCPPCore;
        var enemy = BattleLogicHelper.GetPlayer((uint)player.current_enemy);
        Node.SetActive(enemy is not null);
        if (enemy is null)
            return;
        Text_BattleStart_PlayerName.Content = BattleNews.NameOf(enemy);
        var (wins, losses, draws) = (0, 0, 0);
        var round = BattleLogicHelper.Context.currentRound;
        foreach (var fight in player.battle_results)
        {
            if (fight.round >= round - 1 || fight.target_idx != enemy.ID)
                continue;
            if (fight.isWinner)
                wins++;
            else if (fight.isDraw)
                draws++;
            else
                losses++;
        }
        Text_BattleStart_BattleInfo.Content = wins + losses + draws == 0
            ? Localization.GetText("UIBattle_ResultFirstMatch") : Localization.GetText("UIBattle_ResultInfo", [wins, losses]);
    }

    protected override void HookUpdate()
    {
        if (UIHeroSelectPanel.Instance is { IsOpen: true })
            Node.SetActive(false);
    }
}

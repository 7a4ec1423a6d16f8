namespace Mirevo.Client.Battle;

/// <summary>Under the banner of a fight: who the opponent is, and how often they have met.</summary>
public class UIBattleGameStartExt : Component
{
    public Text Text_BattleStart_PlayerName, Text_BattleStart_BattleInfo, Text_FirstMeet;

    /// <summary>Places for signs of the opponent, and what is seen until there is one.</summary>
    public Node gird_Race, gird_Profession, defaultBg2;

    public void FreshView()
    {
        GameUtil.ClearChildren(gird_Race);
        GameUtil.ClearChildren(gird_Profession);
        defaultBg2.SetActive(false);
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
            if (fight.round >= round || fight.target_idx != enemy.ID)
                continue;
            if (fight.isWinner)
                wins++;
            else if (fight.isDraw)
                draws++;
            else
                losses++;
        }
        var isFirst = wins + losses + draws == 0;
        Text_FirstMeet.Node.SetActive(isFirst);
        Text_BattleStart_BattleInfo.Node.SetActive(!isFirst);
        if (isFirst)
            Text_FirstMeet.Content = Localization.GetText("UIBattle_ResultFirstMatch");
        else
            Text_BattleStart_BattleInfo.Content = Localization.GetText("UIBattle_ResultInfo", [wins, losses]);
    }

    protected override void HookUpdate()
    {
        if (UIHeroSelectPanel.Instance is { IsOpen: true } || UIMarquee.IsShow) // the marquee runs in the same place
            Node.SetActive(false);
    }
}

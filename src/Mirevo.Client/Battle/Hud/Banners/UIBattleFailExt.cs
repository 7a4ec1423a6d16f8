namespace Mirevo.Client.Battle;

/// <summary>Under the banner of a defeat: what it has cost.</summary>
public class UIBattleFailExt : Component
{
    public Text Text_Title, Text_TotalDecHp_Title, Text_TotalDecHp;

    /// <summary>Place for what has hurt.</summary>
    public Node gird;

    public void FreshView()
    {
        Node.SetActive(true);
        (Text_Title.Content, Text_TotalDecHp_Title.Content) =
            (Localization.GetText("UIBattle_FailResultTitle"), Localization.GetText("UIBattle_FailResultTotalDmg"));
        var fights = BattleLogicHelper.LockPlayer!.playerCPPCore.battle_results;
        Text_TotalDecHp.Content = fights.Count == 0 ? "" : $"{fights[fights.Count - 1].damage}";
    }

    public void ClearChilds() => GameUtil.ClearChildren(gird);

    protected override void HookUpdate()
    {
        if (UIHeroSelectPanel.Instance is { IsOpen: true })
            Node.SetActive(false);
    }
}

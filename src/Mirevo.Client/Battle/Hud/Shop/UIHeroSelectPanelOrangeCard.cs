namespace Mirevo.Client.Battle;

/// <summary>The dearest pieces that this match has. They are drawn once for all players.</summary>
public class UIHeroSelectPanelOrangeCard : Component
{
    /// <summary>Pattern of a piece.</summary>
    public UIHeroSelectPanelOrangeCardItem CardTemplate;

    bool _isFilled;

    public void SetVisible(bool visible)
    {
        Node.SetActive(visible);
        if (!visible || _isFilled)
            return;
        _isFilled = true;
        CardTemplate.Node.SetActive(false);
        foreach (var id in MatchRules.Game.orange_cards)
            if (BattleChessCardResManager.Instance.GetResById((uint)id) is { } hero)
                CardTemplate.Node.Copy(CardTemplate.Node.Parent).Get<UIHeroSelectPanelOrangeCardItem>()!.SetChessData(hero);
    }
}

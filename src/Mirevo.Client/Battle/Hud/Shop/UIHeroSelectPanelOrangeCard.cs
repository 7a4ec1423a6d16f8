namespace Mirevo.Client.Battle;

/// <summary>The dearest pieces that this match has. They are drawn once for all players.</summary>
public class UIHeroSelectPanelOrangeCard : Component
{
    public Node Heroes;

    bool _isFilled;

    public void SetVisible(bool visible)
    {
        Node.SetActive(visible);
        if (!visible || _isFilled)
            return;
        _isFilled = true;
        foreach (var id in BattleLogicHelper.GameData.orange_cards)
            if (BattleChessCardResManager.Instance.GetResById((uint)id) is { } hero)
                UIBattleHelper.GetChessmanSimpleElement(Heroes)?.FreshView(new ChessCardData(hero), false, UIHeroSimpleIconElement.ETriggerTipTp.Press);
    }
}

namespace Mirevo.Client.Battle;

/// <summary>A legend of this match with its synergies. A press explains either.</summary>
public class UIHeroSelectPanelOrangeCardItem : Component
{
    public Node Head;

    /// <summary>One for each synergy that a piece can have.</summary>
    public UITotemSign?[] Totems = [];

    public void SetChessData(ChessCardRes hero)
    {
        Node.SetActive(true);
        UIBattleHelper.GetChessmanSimpleElement(Head)?.FreshView(new ChessCardData(hero), false,
            UIHeroSimpleIconElement.ETriggerTipTp.Press, isSkillShort: true);
        var place = 0;
        foreach (var synergy in hero.Synergies.Take(Totems.Length))
            Totems[place++]!.FreshView(synergy, isCanClick: true);
        for (; place < Totems.Length; place++)
            Totems[place]!.Node.SetActive(false);
    }
}

namespace Mirevo.Client.Battle;

/// <summary>A hero with the health that it took from a player.</summary>
[ResourceConfig("UI/Templates/Battle/Common/Templates/UIHeroSimpleIconElementDecHp")]
public class UIHeroSimpleIconElementDecHp : UIHeroSimpleIconElement
{
    public Text Text_DecHP;

    public void FreshView(ChessCardData? card, int decHp, bool isShowStar)
    {
        Text_DecHP.Content = Utility.ToCachedString(decHp);
        FreshView(card, isShowStar, ETriggerTipTp.Click);
    }
}

namespace Mirevo.Client.Economy;

/// <summary>Presents an award of the pass.</summary>
[ResourceConfig("UI/Templates/Hall/BattlePassport/UIBattlePassportAwardShow")]
[Until(Stay.Page)]
public class UIBattlePassportAwardShow : GoodsPage<UIBattlePassportAwardShow, HallBattlePassportAwardState>
{
    public static void OpenUI(GoodsData? goodsData)
    {
        if (goodsData != null)
            HallBattlePassportAwardState.Enter(goodsData);
    }
}

public class HallBattlePassportAwardState : BriefScreenState<HallBattlePassportAwardState, UIBattlePassportAwardShow>;

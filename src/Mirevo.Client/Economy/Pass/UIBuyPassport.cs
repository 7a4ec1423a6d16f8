namespace Mirevo.Client.Economy;

[Pending]
public class UIBuyPassport : PendingMenu<UIBuyPassport>
{
    public static void OnClose() { }
}

public class HallBattlePassportBuyState : ScreenState<HallBattlePassportBuyState, UIBuyPassport>;

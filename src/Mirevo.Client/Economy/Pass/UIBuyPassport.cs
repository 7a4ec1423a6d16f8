namespace Mirevo.Client.Economy;

[Pending]
public class UIBuyPassport : PendingMenu<UIBuyPassport>
{
    public static void OnClose() { }

    /// <summary>Turns the buttons for the card in front.</summary>
    public static void SetSwitchBtn(Node card) { }
}

public class HallBattlePassportBuyState : ScreenState<HallBattlePassportBuyState, UIBuyPassport>;

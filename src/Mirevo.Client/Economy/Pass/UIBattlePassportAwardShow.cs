namespace Mirevo.Client.Economy;

[Pending]
public class UIBattlePassportAwardShow : PendingMenu<UIBattlePassportAwardShow>;

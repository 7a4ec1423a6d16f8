namespace Mirevo.Client.Economy;

/// <summary>The battle pass.</summary>
[Pending]
public class UIHallBattlePassport : PendingMenu<UIHallBattlePassport>;

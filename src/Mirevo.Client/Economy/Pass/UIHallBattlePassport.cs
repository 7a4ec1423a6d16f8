/*
 * Declares the pass screen as a bare PendingMenu, together with its hall state.
 */
namespace Mirevo.Client.Economy;

/// <summary>The battle pass.</summary>
[Pending]
[Until(Stay.Page)]
public class UIHallBattlePassport : PendingMenu<UIHallBattlePassport>;

public class HallBattlePassportState : ScreenState<HallBattlePassportState, UIHallBattlePassport>;

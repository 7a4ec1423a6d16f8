/*
 * Declares a PendingMenu without members and the brief screen state for it.
 */
namespace Mirevo.Client.Economy;

[Pending]
public class UIBattlePassportAwardShow : PendingMenu<UIBattlePassportAwardShow>;

public class HallBattlePassportAwardState : BriefScreenState<HallBattlePassportAwardState, UIBattlePassportAwardShow>;

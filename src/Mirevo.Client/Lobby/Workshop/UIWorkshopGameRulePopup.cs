namespace Mirevo.Client.Lobby;

[Pending]
public class UIWorkshopGameRulePopup : PendingMenu<UIWorkshopGameRulePopup>;

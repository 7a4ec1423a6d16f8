namespace Mirevo.Client.Social;

[Pending]
public class UITournamentTipsPopup : PendingMenu<UITournamentTipsPopup>;

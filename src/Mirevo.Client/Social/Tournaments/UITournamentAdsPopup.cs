namespace Mirevo.Client.Social;

[Pending]
public class UITournamentAdsPopup : PendingMenu<UITournamentAdsPopup>;

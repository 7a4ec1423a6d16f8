/*
 * A popup with PendingMenu's behaviour alone, marked with Stay.Screen.
 */
namespace Mirevo.Client.Social;

[Pending]
[Until(Stay.Screen)]
public class UITournamentAdsPopup : PendingMenu<UITournamentAdsPopup>;

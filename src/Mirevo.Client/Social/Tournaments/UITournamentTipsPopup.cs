/*
 * Takes all its behaviour from PendingMenu, and is marked with Stay.Screen.
 */
namespace Mirevo.Client.Social;

[Pending]
[Until(Stay.Screen)]
public class UITournamentTipsPopup : PendingMenu<UITournamentTipsPopup>;

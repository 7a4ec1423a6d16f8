/*
 * Declares the hero panel, whose behaviour all comes from PendingMenu.
 */
namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallPicBookHeroPanel : PendingMenu<UIHallPicBookHeroPanel>;

/*
 * Ties the screen state HallPicInfoState to the hero panel's window.
 */
namespace Mirevo.Client.Battle;

[Pending]
public class UIHallPicBookHeroPanel : PendingMenu<UIHallPicBookHeroPanel>;

public class HallPicInfoState : ScreenState<HallPicInfoState, UIHallPicBookHeroPanel>;

namespace Mirevo.Client.Lobby;

[Pending]
public class UIHallPicBookHeroPanel : PendingMenu<UIHallPicBookHeroPanel>;

public class HallPicInfoState : ScreenState<HallPicInfoState, UIHallPicBookHeroPanel>;

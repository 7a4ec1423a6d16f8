namespace Mirevo.Client.Battle;

/// <summary>All items and synergies.</summary>
[Pending]
public class UIHallPicBook2 : PendingMenu<UIHallPicBook2>;

public class HallPicBookState2 : ScreenState<HallPicBookState2, UIHallPicBook2>;

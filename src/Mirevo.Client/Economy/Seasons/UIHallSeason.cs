namespace Mirevo.Client.Economy;

[Pending]
[Until(Stay.Page)]
public class UIHallSeason : PendingMenu<UIHallSeason>;

public class HallSeasonState : BriefScreenState<HallSeasonState, UIHallSeason>;

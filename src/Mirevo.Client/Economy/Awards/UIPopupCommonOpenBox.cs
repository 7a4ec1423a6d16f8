namespace Mirevo.Client.Economy;

/// <summary>Shows boxes being opened.</summary>
[Pending]
public class UIPopupCommonOpenBox : PendingMenu<UIPopupCommonOpenBox>;

public class HallCommonOpenBoxState : ScreenState<HallCommonOpenBoxState, UIPopupCommonOpenBox>;

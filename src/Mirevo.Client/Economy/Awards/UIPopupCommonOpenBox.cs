namespace Mirevo.Client.Economy;

/// <summary>Boxes being opened.</summary>
[Pending]
public class UIPopupCommonOpenBox : PendingMenu<UIPopupCommonOpenBox>;

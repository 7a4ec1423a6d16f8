namespace Mirevo.Client.Popups;

/// <summary>A dialog that ends by itself.</summary>
[Pending]
public class UIPopupTimeDialog : PendingMenu<UIPopupTimeDialog>;

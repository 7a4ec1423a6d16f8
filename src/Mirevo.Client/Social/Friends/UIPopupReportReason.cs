namespace Mirevo.Client.Social;

/// <summary>Asks whom to report, and why.</summary>
[Pending]
public class UIPopupReportReason : PendingMenu<UIPopupReportReason>;

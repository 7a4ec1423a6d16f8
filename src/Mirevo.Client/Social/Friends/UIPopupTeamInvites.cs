namespace Mirevo.Client.Social;

[Pending]
public class UIPopupTeamInvites : PendingMenu<UIPopupTeamInvites>;

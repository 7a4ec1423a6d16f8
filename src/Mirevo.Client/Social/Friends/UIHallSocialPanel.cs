namespace Mirevo.Client.Social;

/// <summary>Friends and team at the side of the lobby.</summary>
[Pending]
public class UIHallSocialPanel : PendingMenu<UIHallSocialPanel>;

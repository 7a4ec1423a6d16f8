namespace Mirevo.Client.Social;

/// <summary>Invites strangers through the chat: to the own team, or to watch the own match.</summary>
[Pending]
public class UIPopupWorldInvite : PendingMenu<UIPopupWorldInvite>
{
    public enum ShowType { BattleInvite, SpectatorInvite }
}

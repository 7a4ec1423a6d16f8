namespace Mirevo.Client.Lobby;

/// <summary>Steps of <see cref="UIPopupAccountBind"/>.</summary>
public enum BINDUITYPE
{
    /// <summary>Enter phone number and code.</summary>
    VIEW_Verification = 0,
    /// <summary>Shows the old player that was found.</summary>
    VIEW_BindUser = 1,
    /// <summary>Type a word to confirm.</summary>
    VIEW_Affirm = 2,
}

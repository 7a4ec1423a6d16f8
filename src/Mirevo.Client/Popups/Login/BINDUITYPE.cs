namespace Mirevo.Client.Popups;

/// <summary>Steps of <see cref="UIPopupAccountBind"/>.</summary>
public enum BINDUITYPE
{
    /// <summary>Number and code.</summary>
    VIEW_Verification = 0,
    /// <summary>The old player has been found.</summary>
    VIEW_BindUser = 1,
    /// <summary>A typed word confirms it.</summary>
    VIEW_Affirm = 2,
}

namespace Mirevo.Client.App;

/// <summary>Shows a captured picture with the places that it can be shared to.</summary>
public class UIShare : UIMenu<UIShare>
{
    /// <summary>The host has put the picture among the player's own.</summary>
    [Pending]
    public void SavePicSucceed() { }
}

using System.Collections;

namespace Mirevo.Client.Popups;

/// <summary>What waits to be shown to a player who enters the lobby.</summary>
[AutoCreateSingleton]
public class PopupManager : Singleton<PopupManager>
{
    /// <summary>Shows all of it, one after the other.</summary>
    [Pending]
    public IEnumerator ShowPopupTips()
    {
        yield break;
    }
}

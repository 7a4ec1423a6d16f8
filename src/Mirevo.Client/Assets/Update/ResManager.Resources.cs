namespace Mirevo.Client.Assets;

/// <summary>Asks the server for its version of the resources and fetches what differs.</summary>
public partial class ResManager
{
    /// <summary>Needs the link to the lobby server.</summary>
    /// <param name="callback">State, bytes in all, bytes done.</param>
    [Pending]
    public void ProcessResUpdate(Action<eResUpdateState, long, long> callback)
    {
        _resourceCallback = callback;
        ResourceUpdate(eResUpdateState.Finish);
    }
}

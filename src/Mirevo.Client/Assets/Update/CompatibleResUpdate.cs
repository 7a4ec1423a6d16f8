namespace Mirevo.Client.Assets;

/// <summary>Decides which files a login fetches.</summary>
public class CompatibleResUpdate
{
    /// <summary>The player leaves the lobby: nothing is under way that would have to end first.</summary>
    public void Offline(Action? Finish) => Finish?.Invoke();
}

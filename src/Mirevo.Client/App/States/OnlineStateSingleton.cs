namespace Mirevo.Client.App;

/// <param name="place">Tells everybody who doesn't know the state what it means; see <see cref="OnlineState.InLobby"/>.</param>
[OnlineState]
public abstract class OnlineStateSingleton<T> : SingletonFsmState<T> where T : OnlineStateSingleton<T>, new()
{
    protected OnlineStateSingleton(Place place)
    {
        OnlineState.IsAt[(int)place] = static () => IsInstanceActive;
        if (place == Place.Lobby)
            OnlineState.Lobby = Name;
    }
}

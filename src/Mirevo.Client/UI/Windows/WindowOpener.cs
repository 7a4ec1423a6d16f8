namespace Mirevo.Client.UI;

/// <summary>
/// Opens windows when a manager says that something has happened, so that managers needn't know them. Exists from before the first login.
/// </summary>
abstract class WindowOpener<T> : Singleton<T>, IPlayerData where T : WindowOpener<T>, new()
{
    readonly List<Action> _ends = [];

    public sealed override void Uninitialize() => _ends.ForEach(static end => end());

    protected void When(Signal signal, Action happened)
    {
        signal.Add(happened);
        _ends.Add(() => signal.Remove(happened));
    }

    protected void When<TValue>(Signal<TValue> signal, Action<TValue> happened)
    {
        signal.Add(happened);
        _ends.Add(() => signal.Remove(happened));
    }

    protected void When<T1, T2>(Signal<T1, T2> signal, Action<T1, T2> happened)
    {
        signal.Add(happened);
        _ends.Add(() => signal.Remove(happened));
    }
}

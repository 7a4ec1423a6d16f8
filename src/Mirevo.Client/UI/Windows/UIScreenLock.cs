namespace Mirevo.Client.UI;

/// <summary>
/// Blocks all input while something must not be interrupted. Stays open as long as there is at least one
/// key. Keys are compared by value.
/// </summary>
[ResourceConfig("UI/Templates/Common/UIScreenLock"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIScreenLock : UIMenu<UIScreenLock>
{
    /// <summary>Spinner shown while waiting.</summary>
    [Optional] public Node? ObjLoading;

    readonly HashSet<object> _lockKeyTable = [];

    /// <summary>Real time at which keys expire.</summary>
    readonly Dictionary<object, double> _timeOutKeyTable = [];

    Action? _callback;

    bool IsFree => _lockKeyTable.Count == 0 && _timeOutKeyTable.Count == 0;

    /// <param name="timeOut">Seconds until the key expires; 0 for never. Adding the key again restarts the time.</param>
    /// <param name="bShow">Shows a waiting animation. The last call decides.</param>
    public static void Add(object? key, float timeOut, bool bShow)
    {
        if (key is null || Instance is not { } window)
            return;
        if (window.ObjLoading != null)
            window.ObjLoading.SetActive(bShow);
        if (timeOut > 0)
            window._timeOutKeyTable[key] = Time.Real + timeOut;
        else
            window._lockKeyTable.Add(key);
    }

    public static void Remove(object? key)
    {
        if (key is null || !HasInstance)
            return;
        Instance._lockKeyTable.Remove(key);
        Instance._timeOutKeyTable.Remove(key);
        if (Instance.IsFree)
            Instance.Close();
    }

    public static bool Check(object? key) =>
        key is not null && HasInstance && (Instance._lockKeyTable.Contains(key) || Instance._timeOutKeyTable.ContainsKey(key));

    /// <summary>Removes all keys.</summary>
    public static void Reset() => DestroyInstance();

    /// <param name="callback">Called when the last key expires, but not when it is removed.</param>
    public static void SetCallback(Action? callback)
    {
        if (Instance is { } window)
            window._callback = callback;
    }

    protected override void HookLateUpdate()
    {
        if (_timeOutKeyTable.Count == 0)
            return;
        var hasLapsed = false;
        foreach (var (key, end) in _timeOutKeyTable)
            if (end <= Time.Real)
                hasLapsed = _timeOutKeyTable.Remove(key);
        if (!hasLapsed || !IsFree)
            return;
        try
        {
            _callback?.Invoke();
        }
        finally
        {
            Close();
        }
    }
}

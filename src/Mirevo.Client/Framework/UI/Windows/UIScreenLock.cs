namespace Mirevo.Client.Framework;

/// <summary>
/// Keeps the player's hands off the screen while something must not be disturbed. It is there while anybody holds it, each under a
/// key of his own: keys are compared by value.
/// </summary>
[ResourceConfig("UI/Templates/Common/UIScreenLock"), AutoCreateSingleton]
public class UIScreenLock : UIMenu<UIScreenLock>
{
    /// <summary>Turns while one waits.</summary>
    [Optional] public Node? ObjLoading;

    readonly HashSet<object> _lockKeyTable = [];

    /// <summary>When keys lapse, in real time.</summary>
    readonly Dictionary<object, double> _timeOutKeyTable = [];

    Action? _Callback;

    bool IsFree => _lockKeyTable.Count == 0 && _timeOutKeyTable.Count == 0;

    /// <param name="timeOut">Seconds after which the key lapses; 0 means never. A second call begins anew.</param>
    /// <param name="bShow">Shows that something is under way; the latest call decides.</param>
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

    /// <summary>Takes the lock from everybody.</summary>
    public static void Reset() => DestroyInstance();

    /// <param name="callback">Runs when the last key lapses, not when it is given back.</param>
    public static void SetCallback(Action? callback)
    {
        if (Instance is { } window)
            window._Callback = callback;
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
            _Callback?.Invoke();
        }
        finally
        {
            Close();
        }
    }
}

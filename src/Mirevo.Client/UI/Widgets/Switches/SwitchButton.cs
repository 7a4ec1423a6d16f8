namespace Mirevo.Client.UI;

/// <summary>
/// A switch with several states. Each has its own button, of which only the current one is visible. A click selects the next state.
/// </summary>
public class SwitchButton : Component
{
    public Button[] Btns = [];

    /// <summary>Called with the new state.</summary>
    public Action<int>? StateChangeCallback;

    int _state;

    public int CurState
    {
        get => _state;
        set
        {
            if (_state == value)
                return;
            _state = value;
            Refresh();
            StateChangeCallback?.Invoke(value);
        }
    }

    int Next => Btns.Length == 0 ? _state + 1 : (_state + 1) % Btns.Length;

    /// <param name="isCallback">Also calls the callback, like a click.</param>
    public void Switch(bool isCallback)
    {
        if (isCallback)
        {
            CurState = Next;
            return;
        }
        _state = Next;
        Refresh();
    }

    protected override void HookWake()
    {
        foreach (var button in Btns)
            When(button.OnClick, OnClick);
        Refresh();
    }

    void OnClick() => Switch(isCallback: true);

    void Refresh()
    {
        for (var i = 0; i < Btns.Length; i++)
            Btns[i].Node.SetActive(i == _state);
    }
}

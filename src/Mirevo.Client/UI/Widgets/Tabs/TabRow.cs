namespace Mirevo.Client.UI;

/// <summary>
/// A row of tabs. A click only raises <see cref="TabClickEvent"/>; the window then sets <see cref="CurIndex"/> to select the tab.
/// </summary>
public abstract class TabRow<T> : Component where T : Component, ITab
{
    /// <summary>Initially selected tab; −1 for none.</summary>
    public int DefaultIndex = -1;

    /// <summary>Raised with the index of the clicked tab.</summary>
    public UiEvent<int> TabClickEvent = new();

    int _curTabIdx = -1;
    T[]? _btns;

    /// <summary>Index of the selected tab; −1 for none.</summary>
    public int CurIndex
    {
        get => _curTabIdx;
        set
        {
            if (_curTabIdx == value)
                return;
            _curTabIdx = value;
            Refresh();
        }
    }

    /// <summary>All tabs below this node, including hidden ones. After adding more, call <see cref="ReInit"/>.</summary>
    public T[] Btns => _btns ?? Init();

    public void ReInit() => Init();

    /// <summary>Hides a tab. If it was selected, the next one is selected instead, or the previous one if it was the last.</summary>
    public void Hide(int idx)
    {
        if (idx < 0 || idx >= Btns.Length)
            return;
        Btns[idx].Node.SetActive(false);
        if (idx == _curTabIdx && Btns.Length > 1)
            CurIndex = idx + 1 < Btns.Length ? idx + 1 : idx - 1;
    }

    public void Show(int idx)
    {
        if (idx >= 0 && idx < Btns.Length)
            Btns[idx].Node.SetActive(true);
    }

    /// <summary>Null until the row has found its buttons.</summary>
    public T? GetTabButton(int idx) => _btns is not null && idx >= 0 && idx < _btns.Length ? _btns[idx] : null;

    protected override void HookWake() => _ = Btns;

    protected virtual void Refresh()
    {
        for (var i = 0; i < _btns?.Length; i++)
            _btns[i].Active = i == _curTabIdx;
    }

    T[] Init()
    {
        _btns = [.. Node.GetAllBelow<T>(includeInactive: true)];
        for (var i = 0; i < _btns.Length; i++)
        {
            if (_btns[i].Button is not { } button)
                continue;
            var index = i;
            button.OnClick.RemoveAll();
            button.OnClick.Add(() => TabClickEvent.Invoke(index));
        }
        if (_curTabIdx < 0)
            _curTabIdx = DefaultIndex;
        Refresh();
        return _btns;
    }
}

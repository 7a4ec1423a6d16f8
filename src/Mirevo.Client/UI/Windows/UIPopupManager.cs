namespace Mirevo.Client.UI;

/// <summary>
/// Stacks popups: each new one gets sort orders above the topmost. Orders are based on the current topmost popup, so they
/// become free when popups close.
/// </summary>
[AutoCreateSingleton]
public class UIPopupManager : ComponentSingleton<UIPopupManager>
{
    const int FirstOrder = 1000;

    /// <summary>Upper limit, so that a popup that doesn't close can't cause an endless loop.</summary>
    const int MaxClosed = 99;

    /// <summary>The visible popups, topmost last.</summary>
    public readonly List<IUIMenu> PopupList = [];

    readonly Queue<Action> _queuedActions = [];

    public bool HasPopup => PopupList.Count > 0 || _queuedActions.Count > 0;

    public void AddPopup(IUIMenu popup)
    {
        Number(popup, NextOrder());
        PopupList.Add(popup);
    }

    public void RemovePopup(IUIMenu popup) => PopupList.Remove(popup);

    public void PushToFront(IUIMenu popup)
    {
        var place = PopupList.LastIndexOf(popup);
        if (place < 0 || place == PopupList.Count - 1)
            return;
        PopupList.RemoveAt(place);
        PopupList.Add(popup);
        var order = NextOrder();
        for (; place < PopupList.Count; place++)
            order = Number(PopupList[place], order);
    }

    /// <summary>Closes all popups, starting at the top.</summary>
    public void ClearAllPopups()
    {
        for (var i = 0; i < MaxClosed && PopupList.Count > 0; i++)
            PopupList[^1].Close();
    }

    /// <summary>Runs an action once no popup is open, which can be immediately. Actions run in the order they were added.</summary>
    public void WaitAllPopupClose(Action action)
    {
        _queuedActions.Enqueue(action);
        RunActions();
    }

    public void ClearActions() => _queuedActions.Clear();

    protected override void HookUpdate() => RunActions();

    /// <summary>Runs the waiting actions until one opens a popup.</summary>
    void RunActions()
    {
        while (PopupList.Count == 0 && _queuedActions.TryDequeue(out var action))
            action();
    }

    int NextOrder()
    {
        var passed = 0;
        for (var i = PopupList.Count - 1; i >= 0; i--)
        {
            var canvases = PopupList[i].CanvasList;
            for (var j = canvases.Length - 1; j >= 0; j--, passed++)
                if (canvases[j] is { } canvas && canvas != null)
                    return canvas.SortOrder + 1 + passed;
        }
        return FirstOrder + passed;
    }

    /// <returns>The next free order.</returns>
    static int Number(IUIMenu popup, int order)
    {
        foreach (var canvas in popup.CanvasList)
        {
            if (canvas != null)
                (canvas.SortOrder, canvas.PlaneDistance) = (order, -order);
            order++;
        }
        return order;
    }
}

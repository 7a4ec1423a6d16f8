/*
 * Keeps the lists of shown and default panels by place, and the loops that close or reopen them.
 * AddShowView and RemoveShowView change only the lists; CloseShown goes through CloseView, and
 * OpenDefaults invokes the callbacks of the panels itself. As such callbacks may open or close
 * further panels, these loops walk over copies, and MayCall limits how often panels can set each
 * other off.
 */
namespace Mirevo.Client.Battle;

public partial class UISwitchViewControl
{
    /// <summary>Whether anything is shown in this place.</summary>
    public bool CheckIsExitActiveView(string groupId) => _curShowViewDict.TryGetValue(groupId, out var group) && group.Count > 0;

    public bool CheckIsExitActiveView(SwitchViewData data) =>
        _curShowViewDict.TryGetValue(data.GroupId, out var group) && group.Contains(data);

    /// <summary>Only notes that the panel is shown.</summary>
    public void AddShowView(Node obj)
    {
        // A panel that is already listed keeps its position, so no panel is listed twice.
        // Unregistered nodes are ignored.
        if (_curSwitchViewDict.TryGetValue(obj, out var data) && !CheckIsExitActiveView(data))
            GroupOf(_curShowViewDict, data.GroupId).Add(data);
    }

    /// <summary>Only notes that the panel is hidden.</summary>
    public void RemoveShowView(Node obj)
    {
        if (_curSwitchViewDict.TryGetValue(obj, out var data))
            GroupOf(_curShowViewDict, data.GroupId).Remove(data);
    }

    /// <summary>
    /// Creates the list on first use. Emptied lists stay in the dictionary, so a key alone doesn't
    /// mean that something is shown.
    /// </summary>
    static List<SwitchViewData> GroupOf(Dictionary<string, List<SwitchViewData>> groups, string id)
    {
        if (!groups.TryGetValue(id, out var group))
            groups[id] = group = [];
        return group;
    }

    void CloseShown(Predicate<SwitchViewData> condition, bool isOpenDefault)
    {
        // Copied because a callback may add a new place, and changing the dictionary would break
        // the enumeration.
        foreach (var group in _curShowViewDict.Values.ToArray())
            CloseShown(group, condition, isOpenDefault);
    }

    /// <summary>The newest first. Closing one may open or close others.</summary>
    void CloseShown(List<SwitchViewData>? group, Predicate<SwitchViewData> condition, bool isOpenDefault)
    {
        if (group is null or [])
            return;
        // A panel that a callback has closed meanwhile is still in this copy, but CloseView sees
        // that it isn't shown and returns. One opened meanwhile isn't in it and stays.
        var shown = group.ToArray();
        for (var i = shown.Length - 1; i >= 0; i--)
            if (condition(shown[i]))
                CloseView(shown[i].Obj, isOpenDefault);
    }

    void OpenDefaults(string groupId, SwitchViewData closed)
    {
        if (!_curDefaultDict.TryGetValue(groupId, out var group))
            return;
        foreach (var view in group.ToArray())
        {
            // The panel just closed must not come straight back. The other test runs on each turn,
            // since an earlier callback may have shown this panel.
            if (view == closed || CheckIsExitActiveView(view))
                continue;
            view.OpenCallback?.Invoke(null);
            AddShowView(view.Obj);
        }
    }

    bool HasFullScreen() => HasShown(static view => view.IsFullScreen);

    /// <summary>
    /// Default panels don't count, so the back key is passed on when only they are shown.
    /// </summary>
    bool HasOpenView() => HasShown(static view => !view.IsDefault);

    bool HasShown(Predicate<SwitchViewData> condition)
    {
        foreach (var group in _curShowViewDict.Values)
            if (group.Exists(condition))
                return true;
        return false;
    }

    bool MayCall()
    {
        // Compares before subtracting: with 50 calls per frame the 50th still passes and the 51st
        // is refused and logged. HookLateUpdate refills the count.
        if (_maxCallCount-- >= 1)
            return true;
        LogHandler.Instance.AddException("UISwitchViewControl error! loop call!", "");
        return false;
    }
}

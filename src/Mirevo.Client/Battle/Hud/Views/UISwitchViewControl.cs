namespace Mirevo.Client.Battle;

/// <summary>
/// Decides which panels of the battle screen make room for which. Panels register themselves and are opened and closed here; they only
/// draw.
/// </summary>
public partial class UISwitchViewControl : ComponentSingleton<UISwitchViewControl>
{
    /// <summary>Panels that open and close each other would never end.</summary>
    const int CallsPerFrame = 50;

    readonly Dictionary<Node, SwitchViewData> _curSwitchViewDict = [];
    readonly Dictionary<string, List<SwitchViewData>> _curShowViewDict = [];
    readonly Dictionary<string, List<SwitchViewData>> _curDefaultDict = [];
    int _maxCallCount = CallsPerFrame;

    /// <summary>The panel for which others are closing right now.</summary>
    [NotAuthored] public SwitchViewData? CurOpenViewData;

    /// <summary>Does nothing outside battles.</summary>
    /// <returns>What ends it, for <c>AtEnd</c>.</returns>
    public static Action Register(SwitchViewData data)
    {
        if (HasInstance)
            Instance.RegisterView(data);
        return () => Unregister(data.Obj);
    }

    public static void Unregister(Node obj)
    {
        if (HasInstance)
            Instance.UnregisterView(obj);
    }

    public override void Initialize() => When(BackKey.Pressed, OnBack);

    /// <summary>Default panels count as shown from now on.</summary>
    public void RegisterView(SwitchViewData data)
    {
        _curSwitchViewDict[data.Obj] = data;
        if (!data.IsDefault)
            return;
        GroupOf(_curDefaultDict, data.GroupId).Add(data);
        AddShowView(data.Obj);
    }

    public void UnregisterView(Node obj)
    {
        if (!_curSwitchViewDict.Remove(obj, out var data))
            return;
        GroupOf(_curShowViewDict, data.GroupId).Remove(data);
        if (data.IsDefault)
            _curDefaultDict.Remove(data.GroupId);
    }

    /// <param name="param">With one, a panel that is shown opens anew.</param>
    /// <param name="isOverly">Leaves panels that fill the screen open.</param>
    public void OpenView(Node obj, object? param = null, bool isOverly = false)
    {
        if (!_curSwitchViewDict.TryGetValue(obj, out var data))
        {
            Log.Error("当前注册内容不存在:" + obj.Name);
            return;
        }
        if (!MayCall() || param is null && CheckIsExitActiveView(data))
            return;
        CurOpenViewData = data;
        if (!isOverly)
            CloseShown(static view => view.IsFullScreen, isOpenDefault: true);
        if (data.IsFullScreen)
            CloseShown(static _ => true, isOpenDefault: false);
        else if (!data.IsOverly)
            CloseShown(_curShowViewDict.GetValueOrDefault(data.GroupId), static _ => true, isOpenDefault: false);
        AddShowView(obj); // first, as a panel without anything to show closes itself
        data.OpenCallback?.Invoke(param);
        CurOpenViewData = null;
    }

    /// <param name="isOpenDefault">Brings back the default panels of its place.</param>
    public void CloseView(Node obj, bool isOpenDefault)
    {
        if (!_curSwitchViewDict.TryGetValue(obj, out var data) || !MayCall() || !CheckIsExitActiveView(data))
            return;
        data.CloseCallback?.Invoke();
        RemoveShowView(obj);
        if (!isOpenDefault || !data.IsFullScreen && CheckIsExitActiveView(data.GroupId) || HasFullScreen())
            return;
        if (!data.IsFullScreen)
        {
            OpenDefaults(data.GroupId, data);
            return;
        }
        ClearAllActiveView();
        foreach (var group in _curDefaultDict.Keys.ToArray())
            OpenDefaults(group, data);
    }

    /// <summary>Closes everything but the default panels.</summary>
    public void CloseAllActiveView() => CloseShown(static view => !view.IsDefault, isOpenDefault: true);

    /// <summary>The same, and nothing comes back.</summary>
    public void ClearAllActiveView()
    {
        foreach (var group in _curShowViewDict.Values.ToArray())
            for (var i = group.Count - 1; i >= 0; i--)
            {
                if (i >= group.Count || group[i] is not { IsDefault: false } view)
                    continue;
                view.CloseCallback?.Invoke();
                group.Remove(view);
            }
    }

    protected override void HookLateUpdate() => _maxCallCount = CallsPerFrame;

    /// <summary>Closes what is open. Windows over the battle screen hear the key first.</summary>
    void OnBack()
    {
        if (UIBattleHelper.IsHandFull)
            return;
        if (!HasOpenView())
        {
            BackKey.Instance.Unused.Invoke();
            return;
        }
        if (UIGuideTipView.Instance is { IsOpen: true, IsWeakTip: false })
            return; // the tutorial explains something in it
        CloseAllActiveView();
        UIBattleMirevoPresenter.Instance?.SetChessmanInfoActive(false, default);
    }
}

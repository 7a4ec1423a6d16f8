namespace Mirevo.Client.App;

/// <summary>Manages all controls that avoid the notch.</summary>
[AutoCreateSingleton]
public class UINotchAdjustMgr : Singleton<UINotchAdjustMgr>
{
    readonly Dictionary<int, UINotchAdjust> _notchDict = [];
    int _notchId;

    public void RegisterNotchAdjust(UINotchAdjust control)
    {
        control.Id = _notchId++;
        _notchDict[control.Id] = control;
    }

    public void UnRegisterNotchAdjust(UINotchAdjust control) => _notchDict.Remove(control.Id);

    public void RefershNotchAdjust()
    {
        foreach (var control in _notchDict.Values)
            control.Refresh();
    }
}

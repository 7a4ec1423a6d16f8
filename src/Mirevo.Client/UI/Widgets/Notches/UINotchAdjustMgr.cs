/*
 * Keeps the registered notch controls by id and the ratio between the reference height and the
 * render height. Initialize empties the registry and subscribes to render level changes, so
 * controls have to register after it. SetRenderLevel updates the ratio, and RefershNotchAdjust
 * makes the controls refresh.
 */
namespace Mirevo.Client.UI;

/// <summary>Manages all controls that avoid the notch.</summary>
[AutoCreateSingleton]
public class UINotchAdjustMgr : Singleton<UINotchAdjustMgr>, IRenderLevelObject
{
    /// <summary>Screen height that the distances refer to.</summary>
    const int Maxlevel = 1080;

    /// <summary>Render heights by <see cref="RenderLevel"/>.</summary>
    static readonly int[] mLevelHeights = [640, 720, 1080, 1080, 1080, 1080];

    readonly Dictionary<int, UINotchAdjust> _notchDict = [];
    int _notchId;

    /// <summary>Reference height divided by the render height.</summary>
    public float Ratio { get; private set; } = 1;

    public override void Initialize()
    {
        _notchDict.Clear();
        _notchId = 0;
        RenderLevelManager.Instance.AddRenderLevelObject(this);
        // Sets the ratio for the current level at once instead of waiting for a change.
        SetRenderLevel(RenderLevelManager.Instance.CurLevel);
    }

    public override void Uninitialize()
    {
        if (RenderLevelManager.HasInstance)
            RenderLevelManager.Instance.RemoveRenderLevelObject(this);
    }

    public void RegisterNotchAdjust(UINotchAdjust control)
    {
        // The id is stored in the control because UnRegisterNotchAdjust finds the entry by it.
        control.Id = _notchId++;
        _notchDict[control.Id] = control;
    }

    public void UnRegisterNotchAdjust(UINotchAdjust control) => _notchDict.Remove(control.Id);

    public void RefershNotchAdjust()
    {
        // A Refresh must not register a control, since adding to the dictionary breaks this loop.
        foreach (var control in _notchDict.Values)
            control.Refresh();
    }

    /// <summary>
    /// A render height of 720 gives 1080 / 720 = 1.5. The cast avoids integer division, which would
    /// give 1.
    /// </summary>
    public void SetRenderLevel(RenderLevel rLevel) => AppUtil.Ratio = Ratio = (float)Maxlevel / mLevelHeights[(int)rLevel];
}

namespace Mirevo.Client.UI;

/// <summary>On whatever appears by itself. It can't be seen as long as it would cover something that the player reads.</summary>
public class Unasked : Component
{
    CanvasGroup _group;

    /// <summary>They don't fade with the controls.</summary>
    UIAutoAllowSceneObject[] _effects = [];

    public bool HasRoom
    {
        get
        {
            if (!Node.ActiveInTree)
                GetAbove<Canvas>()?.RootCanvas.Place(); // the window may have changed since it was seen
            return !Reading.IsBelow(RectNode);
        }
    }

    protected override void HookWake() =>
        (_group, _effects) = (Node.GetOrAdd<CanvasGroup>(), [.. Node.GetAllBelow<UIAutoAllowSceneObject>(includeInactive: true)]);

    protected override void HookEnable() => MakeRoom();

    protected override void HookLateUpdate() => MakeRoom();

    void MakeRoom()
    {
        var hasRoom = HasRoom;
        (_group.Alpha, _group.BlocksHits) = (hasRoom ? 1 : 0, hasRoom);
        foreach (var effect in _effects)
            effect.Obj?.SetActive(hasRoom);
    }
}

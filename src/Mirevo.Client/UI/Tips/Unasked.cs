namespace Mirevo.Client.UI;

/// <summary>On whatever appears by itself. It can't be seen as long as it would cover something that the player reads.</summary>
public class Unasked : Component
{
    CanvasGroup _group;

    public bool HasRoom => !Reading.IsBelow(RectNode);

    protected override void HookWake() => _group = Node.GetOrAdd<CanvasGroup>();

    protected override void HookEnable() => MakeRoom();

    protected override void HookLateUpdate() => MakeRoom();

    void MakeRoom()
    {
        var hasRoom = HasRoom;
        (_group.Alpha, _group.BlocksHits) = (hasRoom ? 1 : 0, hasRoom);
    }
}

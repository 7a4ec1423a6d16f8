namespace Mirevo.Client.Battle;

/// <summary>Base of a single mark that stands on one thing, or is hidden.</summary>
public abstract class GuideMark : Component
{
    public Node Obj_HightLight;
    public Vector3 OffsetPos;

    /// <summary>Null while there is nothing to mark.</summary>
    protected abstract Vector3? Place { get; }

    protected override void HookLateUpdate()
    {
        var place = Place;
        Obj_HightLight.SetActive(place is not null);
        if (place is { } found)
            Obj_HightLight.Position = found + OffsetPos * Obj_HightLight.Scale;
    }
}

namespace Mirevo.Client.Debug;

/// <summary>Tells the log what pointers do to it, and what they are dragged over.</summary>
public class TrailColorTester : Component, IPointerDown, IPointerEnter, IDrag
{
    string _under = "";

    public void OnPointerDown(PointerEvent pointer) => Log.Info($"OnPointerDown {Name}");

    public void OnPointerEnter(PointerEvent pointer) => Log.Info($"OnPointerEnter {Name}");

    public void OnDrag(PointerEvent pointer)
    {
        var under = pointer.Hit.IsHit ? $"{pointer.Hit.Node?.Name}" : "";
        if (under == _under)
            return;
        _under = under;
        Log.Info($"OnDrag {Name} over {under}");
    }
}

namespace Mirevo.Client.Debug;

/// <summary>A button that can lie anywhere on the screen, and opens a panel in its place.</summary>
public class DragMovePos : Component, IDrag, IPointerClick
{
    public Node Obj_Active;

    public void OnDrag(PointerEvent pointer) => Node.Position = GetAbove<Canvas>()!.ScreenToWorld(pointer.Position);

    public void OnPointerClick(PointerEvent pointer)
    {
        Obj_Active.SetActive(true);
        Node.SetActive(false);
    }
}

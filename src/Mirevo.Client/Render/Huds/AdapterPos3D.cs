namespace Mirevo.Client.Render;

/// <summary>Places something in the scene by shares of the screen.</summary>
public class AdapterPos3D : Component
{
    [Optional] public Camera? adapterCamera;

    /// <summary>This node by default.</summary>
    [Optional] public Node? adapterTarget;

    public float screenHorValue, screenVerValue;

    public void Refresh()
    {
        if (adapterCamera == null)
            return;
        adapterTarget ??= Node;
        var place =
            new Vector3(screenHorValue * Screen.Width, screenVerValue * Screen.Height, Node.Position.Z - adapterCamera.Node.Position.Z);
        adapterTarget.Position += adapterCamera.ScreenToWorld(place) - Node.Position;
    }

    protected override void HookWake() => Refresh();
}

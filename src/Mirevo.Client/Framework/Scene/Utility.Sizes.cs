namespace Mirevo.Client.Framework;

public static partial class Utility
{
    /// <summary>Updates the node's own layout immediately.</summary>
    public static void RefreshLayoutGroup(Node gameObjct)
    {
        if (gameObjct.Get<LayoutGroup>() is { } group)
        {
            group.LayoutNow(Axis.Horizontal);
            group.LayoutNow(Axis.Vertical);
        }
        if (gameObjct.Get<SizeFitter>() is { } fitter)
        {
            fitter.Apply(Axis.Vertical);
            fitter.Apply(Axis.Horizontal);
        }
    }

    /// <summary>Updates the layout of everything below a control immediately.</summary>
    public static void RebuildLayout(Node? tsf)
    {
        if (tsf is RectNode { IsDestroyed: false } rect)
            Layout.Now(rect);
    }

    /// <summary>Shrinks an image to the shape of its sprite.</summary>
    public static void UniformSize(this Image img)
    {
        if (img.Sprite != null)
            img.RectNode.SetSize(UniformScale(img.RectNode.Rect.Size, img.Sprite.Size));
    }

    /// <summary>The largest size with the content's aspect ratio that fits into the container.</summary>
    public static Vector2 UniformScale(Vector2 container, Vector2 content)
    {
        var shape = content.X / content.Y;
        return shape > container.X / container.Y ? new(container.X, container.X / shape) : new(container.Y * shape, container.Y);
    }

    public static Vector3 Multiply(Vector3 one, Vector3 two) => one * two;

    /// <summary>Noise that changes smoothly over game time. Different inputs give different paths.</summary>
    public static Vector3 PerlinNoise3d(Vector3 vec3) =>
        new(Noise.At(Time.Now, vec3.X), Noise.At(Time.Now, vec3.Y), Noise.At(Time.Now, vec3.Z));

    /// <summary>Scales a flat object to fill the camera's view.</summary>
    /// <param name="containPos">Also puts it in front of the camera.</param>
    /// <param name="offset">Its distance from the camera then.</param>
    public static void AdaptiveFullScreenScale3D(Camera camera, Node target, bool containPos, float offset)
    {
        if (containPos)
            target.Position = camera.Node.Position + camera.Node.Forward * offset;
        var distance = Vector3.Distance(camera.Node.Position, target.Position);
        var height = 2 * distance * MathF.Tan(camera.ViewAngle / 2 * MathF.PI / 180);
        target.LocalScale = new Vector3(height * Screen.Width / Screen.Height, height, 1);
        target.LocalRotation = camera.Node.LocalRotation;
    }
}

/*
 * Animates a number from the moment it is enabled: HookEnable restarts the clock, HookUpdate
 * advances it, and Float works out place, size and visibility from it.
 */
namespace Mirevo.Client.Battle;

/// <summary>A number above a fighter. It faces the player and rises by itself.</summary>
public class FloatText2 : Component
{
    const float RiseTime = .6f, Rise = .6f, FirstSize = 1.3f;

    [Optional] public Node? RotNode, FloatNode;
    [Optional] public SdfText3D? Tmp;

    float _time;

    public void SetText(string text)
    {
        if (FloatNode != null)
            FloatNode.LocalPosition = Vector3.Zero;
        if (Tmp != null)
            Tmp.Content = text;
    }

    public void SetText(string text, Color color)
    {
        SetText(text);
        if (Tmp != null)
            Tmp.Color = color;
    }

    protected override void HookEnable()
    {
        // Taken once per showing, so a camera that turns later is not followed.
        if (Camera.Main is { } camera)
            (RotNode ?? Node).Rotation = camera.Node.Rotation;
        _time = 0;
        Float();
    }

    protected override void HookUpdate()
    {
        if (_time >= RiseTime)
            return;
        _time += Time.Delta;
        Float();
    }

    void Float()
    {
        if (FloatNode == null)
            return;
        // Capped at 1, since the last step may overshoot RiseTime; at 1 the number is hidden.
        var share = Math.Min(1, _time / RiseTime);
        FloatNode.SetActive(share < 1);
        // Rises fast and then slows: after .3 s share is .5 and the height .6 * .5 * 1.5 = .45.
        FloatNode.LocalPosition = new Vector3(0, Rise * share * (2 - share), 0);
        FloatNode.LocalScale = new Vector3(float.Lerp(FirstSize, 1, Math.Min(1, share * 2)));
    }
}

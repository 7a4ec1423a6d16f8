namespace Mirevo.Client.Render;

/// <summary>A text that rises above a figure, fades and returns to its pool by itself. Pauses don't stop it.</summary>
[ResourceConfig("Common/Templates/FloatText")]
public class FloatText : TemplateInstance<FloatText>, IHud
{
    /// <summary>Turned to the camera.</summary>
    [Optional] public Node? RotNode;

    /// <summary>Rises.</summary>
    [Optional] public Node? FloatNode;

    /// <summary>All show the text; only the first has its colour and fades.</summary>
    public SdfText3D[] Text = [];
    [Optional] public SdfText3D? Tmp;

    /// <summary>Seconds that it lives, and the last of them in which it fades.</summary>
    public float FloatTime = 1, FadeTime = .5f;

    /// <summary>Rises and fades here, not by an animation of the template.</summary>
    public bool UseScriptAnim;

    /// <summary>How far it goes aside and up.</summary>
    public float OffsetX, OffsetY = 1;

    /// <summary>Height over time, both from 0 to 1.</summary>
    public Curve CurveY = Curve.Smooth(0, 0, 1, 1);

    double _t;

    /// <param name="pos">Relative to the parent.</param>
    public static FloatText? Begin(string resPath, string text, Color col, Node parent, Vector3 pos) =>
        Create(resPath, true, parent, pos, Vector3.One, Quaternion.Identity, true)?.Started(text, col);

    public static FloatText? Begin(string resPath, string text, Node parent, Vector3 pos) =>
        Create(resPath, true, parent, pos, Vector3.One, Quaternion.Identity, true)?.Started(text, null);

    public static FloatText? Begin(string text, Color col, Node parent, Vector3 pos) =>
        Create(parent, pos, Vector3.One, Quaternion.Identity, true)?.Started(text, col);

    public static FloatText? Begin(string text, Node parent, Vector3 pos) =>
        Create(parent, pos, Vector3.One, Quaternion.Identity, true)?.Started(text, null);

    public void Begin(string text) => Started(text, null);

    public void Begin(string text, Color col) => Started(text, col);

    public void RefreshDirection(Node cameraTrans)
    {
        if (RotNode != null)
            RotNode.LocalRotation = cameraTrans.LocalRotation;
    }

    protected override void HookEnable() => HudManager.Add(this);

    protected override void HookDisable() => HudManager.Remove(this);

    protected override void HookStart() => _t = Time.Real;

    protected override void HookUpdate()
    {
        var passed = (float)(Time.Real - _t);
        if (passed > FloatTime)
        {
            SceneObjectPoolMgr.Recycle(Node);
            return;
        }
        if (!UseScriptAnim)
            return;
        if (HudManager.CameraNode != null && FloatNode != null)
            FloatNode.LocalPosition = new Vector3(passed * OffsetX / FloatTime, OffsetY * CurveY.At(passed / FloatTime), 0);
        var alpha = Math.Min(1, (FloatTime - passed) / FadeTime);
        if (Text.Length > 0)
            Text[0].Color = Text[0].Color with { A = alpha };
        if (Tmp != null)
            Tmp.Color = Tmp.Color with { A = alpha };
    }

    FloatText Started(string text, Color? color)
    {
        if (FloatNode != null)
            FloatNode.LocalPosition = Vector3.Zero;
        _t = Time.Real;
        foreach (var part in Text)
            part.Content = text;
        if (Tmp != null)
            Tmp.Content = text;
        if (color is not { } wanted)
            return this;
        if (Text.Length > 0)
            Text[0].Color = wanted;
        if (Tmp != null)
            Tmp.Color = wanted;
        return this;
    }
}

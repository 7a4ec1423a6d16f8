/*
 * Scales its node directly in response to the pointer events that the base class passes to
 * OnTriggerAT, without any tween groups. HookWake notes the size and, if a graphic is tinted, the
 * colour to return to, so it has to run before those events. The pressed colour comes from the
 * button if there is one, otherwise from a tween on the graphic. States requested by name are
 * never played here.
 */
namespace Mirevo.Client.UI;

/// <summary>A control that grows under the pointer and shrinks when pressed.</summary>
public class DefTweenEntity_ButtonScale : DefTweenTriggerBase
{
    public Vector3 hover = new(1.1f), pressed = new(.9f);
    public float duration = .2f;

    /// <summary>Changes its colour while pressed.</summary>
    public bool colorChange;

    public Color color = new(.8f, .8f, .8f);

    /// <summary>Doesn't move while the button is disabled.</summary>
    public bool enableSameAsBtn = true;

    Vector3 _srcScale;
    Color _srcColor;

    /// <summary>The graphic to tint. Buttons do that themselves.</summary>
    Graphic? _tinted;

    /// <summary>
    /// Without a button there is nothing to be disabled, so the control always reacts.
    /// </summary>
    bool IsLocked => enableSameAsBtn && Get<Button>() is { } button && !(button.Enabled && button.Interactable);

    public override void OnTriggerAT(eDefTweenState state)
    {
        if (IsLocked)
            return;
        switch (state)
        {
            case eDefTweenState.MouseHover:
                Scale(hover);
                break;
            case eDefTweenState.MousePressed:
                Scale(pressed);
                Tint(color);
                break;
            case eDefTweenState.MouseExit:
                Scale(_srcScale);
                break;
            case eDefTweenState.MouseUp:
                // Back to the hover size, not the original one, which only MouseExit restores.
                Scale(hover);
                Tint(_srcColor);
                break;
        }
    }

    public override bool OnTriggerMT(string state, Action? callback) => false;

    protected override void HookWake()
    {
        _srcScale = Node.LocalScale;
        if (colorChange && Get<Button>() is { } button)
            button.PressedColor = color;
        else if (colorChange && (_tinted = Get<Graphic>()) is { } graphic)
            _srcColor = graphic.Color;
        base.HookWake();
    }

    void Scale(Vector3 scale) => Tween.Scale(Node, scale, duration);

    void Tint(Color to)
    {
        // Null unless colorChange is on and the node has a graphic but no button.
        if (_tinted != null)
            Tween.Tint(_tinted, to, duration);
    }
}

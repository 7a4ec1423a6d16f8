namespace Mirevo.Engine;

public enum Transition { None, Tint, Sprites }

/// <summary>Base of controls that react: shows whether it is hovered, pressed or locked.</summary>
public class Selectable : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    [Authored] bool interactable = true;
    [Authored, Optional] Graphic? targetGraphic;
    [Authored] Transition transition = Transition.Tint;
    [Authored]
        Color normalColor = Color.White, hoverColor = new(1.06f, 1.06f, 1.06f), pressedColor = new(.85f, .85f, .85f),
        disabledColor = new(.7f, .7f, .7f, .7f);
    [Authored, Optional] Sprite? hoverSprite, pressedSprite, disabledSprite;
    [Authored] float fadeTime = .1f;

    bool isHovered, isPressed;

    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            Refresh();
        }
    }

    /// <summary>What shows the state. Without one it is the graphic on the same node.</summary>
    public Graphic? TargetGraphic
    {
        get => targetGraphic;
        set
        {
            targetGraphic = value;
            Refresh();
        }
    }

    public Transition Transition { get => transition; set => Set(ref transition, value); }

    /// <summary>Tints multiply the colour of the graphic; its own colour stays what it was.</summary>
    public Color NormalColor { get => normalColor; set => Set(ref normalColor, value); }

    public Color HoverColor { get => hoverColor; set => Set(ref hoverColor, value); }
    public Color PressedColor { get => pressedColor; set => Set(ref pressedColor, value); }
    public Color DisabledColor { get => disabledColor; set => Set(ref disabledColor, value); }

    /// <summary>None leaves the image as it is.</summary>
    public Sprite? HoverSprite { get => hoverSprite; set => Set(ref hoverSprite, value); }

    public Sprite? PressedSprite { get => pressedSprite; set => Set(ref pressedSprite, value); }
    public Sprite? DisabledSprite { get => disabledSprite; set => Set(ref disabledSprite, value); }

    /// <summary>Seconds from one tint to the next.</summary>
    public float FadeTime { get => fadeTime; set => fadeTime = value; }

    /// <summary>Its own switch and those of all groups around it.</summary>
    public bool IsInteractable() => interactable && CanvasGroup.Allows(Node);

    public virtual void OnPointerEnter(PointerEvent pointer) => SetState(isHovered: true, isPressed);

    public virtual void OnPointerExit(PointerEvent pointer) => SetState(isHovered: false, isPressed);

    public virtual void OnPointerDown(PointerEvent pointer) => SetState(isHovered, isPressed: true);

    public virtual void OnPointerUp(PointerEvent pointer) => SetState(isHovered, isPressed: false);

    /// <summary>Controls added by code to a picture or a text make that react to presses.</summary>
    protected override void HookWake()
    {
        if (targetGraphic != null || Get<Graphic>() is not { } own)
            return;
        targetGraphic = own;
        own.HitTarget = true;
    }

    protected override void HookEnable() => Show(atOnce: true);

    /// <summary>A window closed by its own button must not open again with the button pressed.</summary>
    protected override void HookDisable()
    {
        (isHovered, isPressed) = (false, false);
        if (targetGraphic is not { IsDestroyed: false } graphic)
            return;
        TintFades.Start(graphic, Color.White, 0);
        if (transition == Transition.Sprites && graphic is Image image)
            image.OverrideSprite = null;
    }

    protected override void HookParentChanged() => Refresh();

    internal void Refresh()
    {
        if (IsActive)
            Show(atOnce: false);
    }

    void SetState(bool isHovered, bool isPressed)
    {
        if (this.isHovered == isHovered && this.isPressed == isPressed)
            return;
        (this.isHovered, this.isPressed) = (isHovered, isPressed);
        Refresh();
    }

    void Show(bool atOnce)
    {
        if (targetGraphic is not { IsDestroyed: false } graphic)
            return;
        var isLocked = !IsInteractable();
        if (transition == Transition.Tint)
        {
            var tint = isLocked ? disabledColor : isPressed ? pressedColor : isHovered ? hoverColor : normalColor;
            TintFades.Start(graphic, tint, atOnce ? 0 : fadeTime);
        }
        else if (transition == Transition.Sprites && graphic is Image image)
            image.OverrideSprite = isLocked ? disabledSprite : isPressed ? pressedSprite : isHovered ? hoverSprite : null;
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        Refresh();
    }
}

namespace Mirevo.Engine;

public enum Transition { None, Tint, Sprites }

/// <summary>Base of controls that react: shows whether it is hovered, pressed or locked.</summary>
public class Selectable : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    [Authored] bool _interactable = true;
    [Authored, Optional] Graphic? _targetGraphic;
    [Authored] Transition _transition = Transition.Tint;
    [Authored]
        Color _normalColor = Color.White, _hoverColor = new(1.06f, 1.06f, 1.06f), _pressedColor = new(.85f, .85f, .85f),
        _disabledColor = new(.7f, .7f, .7f, .7f);
    [Authored, Optional] Sprite? _hoverSprite, _pressedSprite, _disabledSprite;
    [Authored] float _fadeTime = .1f;

    bool _isHovered, _isPressed;

    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            Refresh();
        }
    }

    /// <summary>What shows the state. Without one it is the graphic on the same node.</summary>
    public Graphic? TargetGraphic
    {
        get => _targetGraphic;
        set
        {
            _targetGraphic = value;
            Refresh();
        }
    }

    public Transition Transition { get => _transition; set => Set(ref _transition, value); }

    /// <summary>Tints multiply the colour of the graphic; its own colour stays what it was.</summary>
    public Color NormalColor { get => _normalColor; set => Set(ref _normalColor, value); }

    public Color HoverColor { get => _hoverColor; set => Set(ref _hoverColor, value); }
    public Color PressedColor { get => _pressedColor; set => Set(ref _pressedColor, value); }
    public Color DisabledColor { get => _disabledColor; set => Set(ref _disabledColor, value); }

    /// <summary>None leaves the image as it is.</summary>
    public Sprite? HoverSprite { get => _hoverSprite; set => Set(ref _hoverSprite, value); }

    public Sprite? PressedSprite { get => _pressedSprite; set => Set(ref _pressedSprite, value); }
    public Sprite? DisabledSprite { get => _disabledSprite; set => Set(ref _disabledSprite, value); }

    /// <summary>Seconds from one tint to the next.</summary>
    public float FadeTime { get => _fadeTime; set => _fadeTime = value; }

    /// <summary>Its own switch and those of all groups around it.</summary>
    public bool IsInteractable() => _interactable && CanvasGroup.Allows(Node);

    public virtual void OnPointerEnter(PointerEvent pointer) => SetState(isHovered: true, _isPressed);

    public virtual void OnPointerExit(PointerEvent pointer) => SetState(isHovered: false, _isPressed);

    public virtual void OnPointerDown(PointerEvent pointer) => SetState(_isHovered, isPressed: true);

    public virtual void OnPointerUp(PointerEvent pointer) => SetState(_isHovered, isPressed: false);

    /// <summary>Controls added by code to a picture or a text make that react to presses.</summary>
    protected override void HookWake()
    {
        if (_targetGraphic != null || Get<Graphic>() is not { } own)
            return;
        _targetGraphic = own;
        own.HitTarget = true;
    }

    protected override void HookEnable() => Show(atOnce: true);

    /// <summary>A window closed by its own button must not open again with the button pressed.</summary>
    protected override void HookDisable()
    {
        (_isHovered, _isPressed) = (false, false);
        if (_targetGraphic is not { IsDestroyed: false } graphic)
            return;
        TintFades.Start(graphic, Color.White, 0);
        if (_transition == Transition.Sprites && graphic is Image image)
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
        if (_isHovered == isHovered && _isPressed == isPressed)
            return;
        (_isHovered, _isPressed) = (isHovered, isPressed);
        Refresh();
    }

    void Show(bool atOnce)
    {
        if (_targetGraphic is not { IsDestroyed: false } graphic)
            return;
        var isLocked = !IsInteractable();
        if (_transition == Transition.Tint)
        {
            var tint = isLocked ? _disabledColor : _isPressed ? _pressedColor : _isHovered ? _hoverColor : _normalColor;
            TintFades.Start(graphic, tint, atOnce ? 0 : _fadeTime);
        }
        else if (_transition == Transition.Sprites && graphic is Image image)
            image.OverrideSprite = isLocked ? _disabledSprite : _isPressed ? _pressedSprite : _isHovered ? _hoverSprite : null;
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        Refresh();
    }
}

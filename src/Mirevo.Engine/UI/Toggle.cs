namespace Mirevo.Engine;

/// <summary>A switch with a mark that shows while it is on.</summary>
public class Toggle : Selectable, IPointerClick
{
    [Authored] bool isOn;
    [Authored, Optional] Graphic? mark;
    [Authored, Optional] ToggleGroup? group;
    [Authored] UiEvent<bool> onChanged = new();

    public bool IsOn { get => isOn; set => SetIsOn(value); }

    /// <summary>Lets only one of its toggles be on.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (ReferenceEquals(group, value))
                return;
            group?.Remove(this);
            group = value;
            if (IsActive)
                group?.Add(this);
        }
    }

    public Graphic? Mark
    {
        get => mark;
        set
        {
            mark = value;
            ShowMark(atOnce: true);
        }
    }

    /// <summary>Only when the value really changes.</summary>
    public UiEvent<bool> OnChanged { get => onChanged; set => onChanged = value; }

    public void SetIsOn(bool value, bool notify = true)
    {
        if (isOn == value)
            return;
        var isGrouped = group != null && IsActive;
        if (isGrouped && !value && !group!.AllowNone && !group.IsAnyOtherOn(this))
            return;
        if (isGrouped && value)
            group!.TurnOthersOff(this, notify);
        isOn = value;
        ShowMark(atOnce: !IsActive);
        if (notify)
            onChanged.Invoke(value);
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsActive && IsInteractable())
            SetIsOn(!isOn);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        group?.Add(this);
        ShowMark(atOnce: true);
    }

    protected override void HookDisable()
    {
        group?.Remove(this);
        base.HookDisable();
    }

    /// <summary>Without the group's rules: it has already decided.</summary>
    internal void TurnOff(bool notify)
    {
        isOn = false;
        ShowMark(atOnce: false);
        if (notify)
            onChanged.Invoke(false);
    }

    void ShowMark(bool atOnce)
    {
        if (mark is { IsDestroyed: false } shown)
            TintFades.Start(shown, isOn ? Color.White : Color.White.WithAlpha(0), atOnce ? 0 : FadeTime);
    }
}

namespace Mirevo.Engine;

/// <summary>A switch with a mark that shows while it is on.</summary>
public class Toggle : Selectable, IPointerClick
{
    [Authored] bool _isOn;
    [Authored, Optional] Graphic? _mark;
    [Authored, Optional] ToggleGroup? _group;
    [Authored] UiEvent<bool> _onChanged = new();

    public bool IsOn { get => _isOn; set => SetIsOn(value); }

    /// <summary>Lets only one of its toggles be on.</summary>
    public ToggleGroup? Group
    {
        get => _group;
        set
        {
            if (ReferenceEquals(_group, value))
                return;
            _group?.Remove(this);
            _group = value;
            if (IsActive)
                _group?.Add(this);
        }
    }

    public Graphic? Mark
    {
        get => _mark;
        set
        {
            _mark = value;
            ShowMark(atOnce: true);
        }
    }

    /// <summary>Only when the value really changes.</summary>
    public UiEvent<bool> OnChanged { get => _onChanged; set => _onChanged = value; }

    public void SetIsOn(bool value, bool notify = true)
    {
        if (_isOn == value)
            return;
        var isGrouped = _group != null && IsActive;
        if (isGrouped && !value && !_group!.AllowNone && !_group.IsAnyOtherOn(this))
            return;
        if (isGrouped && value)
            _group!.TurnOthersOff(this, notify);
        _isOn = value;
        ShowMark(atOnce: !IsActive);
        if (notify)
            _onChanged.Invoke(value);
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsActive && IsInteractable())
            SetIsOn(!_isOn);
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        _group?.Add(this);
        ShowMark(atOnce: true);
    }

    protected override void HookDisable()
    {
        _group?.Remove(this);
        base.HookDisable();
    }

    /// <summary>Without the group's rules: it has already decided.</summary>
    internal void TurnOff(bool notify)
    {
        _isOn = false;
        ShowMark(atOnce: false);
        if (notify)
            _onChanged.Invoke(false);
    }

    void ShowMark(bool atOnce)
    {
        if (_mark is { IsDestroyed: false } shown)
            TintFades.Start(shown, _isOn ? Color.White : Color.White.WithAlpha(0), atOnce ? 0 : FadeTime);
    }
}

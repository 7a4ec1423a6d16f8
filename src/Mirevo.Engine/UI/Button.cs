namespace Mirevo.Engine;

/// <summary>A control to push.</summary>
public class Button : Selectable, IPointerClick
{
    [Authored] UiEvent _onClick = new();

    public UiEvent OnClick { get => _onClick; set => _onClick = value; }

    /// <summary>Silent while locked; other click handlers on the node hear the click all the same.</summary>
    public virtual void OnPointerClick(PointerEvent pointer) => Press();

    /// <summary>What a click does.</summary>
    public void Press()
    {
        if (IsActive && IsInteractable())
            _onClick.Invoke();
    }
}

namespace Mirevo.Client.UI;

/// <summary>
/// For the parent of a button that can appear under a resting mouse: the next press was meant for what was there before, so that a shade
/// over the button takes it for a moment.
/// </summary>
public class SurprisingButton : Component, IPointerEnter, IPointerExit
{
    const float Pause = .8f;

    /// <summary>Transparent, and above the button.</summary>
    public Node Shade;

    /// <summary>After each press the mouse comes anew, too.</summary>
    int _leftAt = -2;

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (pointer.Id != PointerEvent.Hovering || pointer.Delta != default || Time.Frame - _leftAt <= 1)
            return;
        Shade.SetActive(true);
        CancelCalls();
        CallLater(Open, Pause);
    }

    public void OnPointerExit(PointerEvent pointer) => _leftAt = Time.Frame;

    public void Open() => Shade.SetActive(false);

    protected override void HookDisable()
    {
        CancelCalls();
        Open();
    }
}

namespace Mirevo.Client.Framework;

/// <summary>Colours a graphic by whether a control can be used.</summary>
public class UITransitionExt : Component
{
    [Optional] public Selectable? Selectable;
    [Optional] public Graphic? Target;

    public Color NormalColor = Color.White, DisableColor = Color.Gray;

    protected override void HookLateUpdate()
    {
        if (Selectable != null && Target != null)
            Target.Color = Selectable.Interactable ? NormalColor : DisableColor;
    }
}

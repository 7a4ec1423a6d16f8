namespace Mirevo.Client.UI;

/// <summary>Changes a graphic's colour when a control is enabled or disabled.</summary>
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

namespace Mirevo.Client.UI;

/// <summary>A menu with a row of texts and a bar that slides to the selected one.</summary>
public class UICommonMenu : ScrollingMenu
{
    /// <summary>How much narrower a scrolling title is than the bar.</summary>
    const float TitleMargin = 36;

    /// <summary>Height of the menu and its bar.</summary>
    public float Height = 49;

    protected override float BarHeight => Height;

    protected override void Show(Contex toggleMenu, bool showTween, bool isNew)
    {
        var chosen = Mark(toggleMenu, static (item, isChosen) => item.SetColor(isChosen));
        var width = chosen.PreferredWidth + 2 * paddingLeft;
        if (rectSelectBar is { } bar)
        {
            Tween.KillAll(bar);
            if (showTween)
                Tween.MoveLocal(bar, bar.Parent!.PointToLocal(chosen.Node.Position), moveDuration);
            else
                bar.Position = chosen.Node.Position;
            Tween.SizeDelta(bar, new Vector2(width, Height), moveDuration);
        }
        chosen.UpdateFocusSize(width - TitleMargin);
        if (isNew)
            onMenuItemClick?.Invoke(toggleMenu);
    }
}

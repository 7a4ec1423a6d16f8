using System.Collections;

namespace Mirevo.Client.UI;

/// <summary>A menu with icons. Only the selected entry shows its title, so the others move when the selection changes.</summary>
public class UICommonMeneHaveIcon : ScrollingMenu
{
    protected override float BarHeight => 64;

    protected override void Show(Contex toggleMenu, bool showTween, bool isNew) =>
        StartRoutine(FollowLayout(Mark(toggleMenu, static (item, isChosen) => item.SetColorAndSize(isChosen)),
            toggleMenu, showTween, isNew));

    /// <summary>Moves the bar once the layout of the entries is final.</summary>
    IEnumerator FollowLayout(UICommonMenuItem chosen, Contex toggleMenu, bool showTween, bool isNew)
    {
        Arrange();
        yield return Wait.EndOfFrame;
        if (rectSelectBar is { } bar)
        {
            Tween.KillAll(bar);
            if (showTween)
                Tween.MoveLocal(bar, bar.Parent!.PointToLocal(chosen.Node.Position), moveDuration);
            else
                bar.LocalPosition = chosen.Node.LocalPosition;
            Tween.SizeDelta(bar, new Vector2(chosen.PreferredWidth, BarHeight), moveDuration);
        }
        if (!showTween)
            BringIntoView(chosen);
        if (isNew)
            onMenuItemClick?.Invoke(toggleMenu);
    }

    /// <summary>Starts with the entries, because their widths determine the rest.</summary>
    void Arrange()
    {
        var width = 0f;
        foreach (var item in menuItemCpns)
            if (item.IsActive)
            {
                Layout.Now(item.RectNode);
                width += item.PreferredWidth;
            }
        if (Holder.Get<RowLayout>() is { } row)
            Holder.SetSize(Axis.Horizontal,
                width + row.Padding.Left + row.Padding.Right + row.Spacing * (menuItemCpns.Count(item => item.IsActive) - 1));
        Layout.Now(Holder);
    }
}

namespace Mirevo.Client.UI;

public partial class ScrollViewFiller
{
    /// <summary>The first visible row.</summary>
    public int StartIdx => Math.Clamp((int)MathF.Floor((Scrolled - Start) / Step), 0, Math.Max(0, Count - 1));

    /// <summary>The row after the last visible one.</summary>
    public int EndIdx => Math.Clamp((int)MathF.Ceiling((Scrolled - Start + ViewLength) / Step), 0, Count);

    /// <summary>Number of rows that fit on the first screen of a vertical list. 0 for horizontal lists.</summary>
    public int CurShowItemCount =>
        ItemsParams is null || IsHorizontal ? 0 : Math.Clamp((int)MathF.Ceiling((ViewLength - BorderSpace) / Step), 0, Count);

    float ViewLength => IsHorizontal ? ScrollView!.Viewport.Rect.Width : ScrollView!.Viewport.Rect.Height;

    /// <summary>How far the list has been scrolled.</summary>
    float Scrolled => IsHorizontal ? -Content.AnchoredPosition.X : Content.AnchoredPosition.Y;

    /// <summary>Jumps to a row of a vertical list, so that it is roughly in the middle.</summary>
    public void SkipToIndex(int index)
    {
        var half = (int)(ViewLength / Step) / 2;
        Content.AnchoredPosition = new Vector2(0, index <= half ? 0
            : index <= Count - half ? Start + Step * (index - 1 - half) : Math.Max(0, EndMark));
    }

    /// <summary>A vertical list shows this row without being scrolled.</summary>
    public bool IsOnFirstPage(int index) => Start + Step * (index + 1) <= ViewLength;

    /// <summary>The same for a horizontal list.</summary>
    public void WidthSkipToIndex(int index)
    {
        var half = (int)(ViewLength / Step) / 2;
        Content.AnchoredPosition = new Vector2(
            index <= half ? 0 : index <= Count - half ? -Step * (index - 1 - half) : Offset.X - Step * Count + ViewLength, 0);
    }

    /// <summary>
    /// Scrolls until the row of a horizontal list is the first one. Rows on the first half of the screen just go to the start.
    /// </summary>
    /// <param name="moverate">Seconds.</param>
    public void WidthMoveToIndex(int index, float moverate) => MoveTo(index <= (int)(ViewLength / Step) / 2 ? 0 : index, moverate);

    /// <summary>The same for any row. Used to turn whole pages.</summary>
    /// <inheritdoc cref="WidthMoveToIndex"/>
    public void WidthMoveToIndex2(int index, float moverate) => MoveTo(Math.Max(0, index), moverate);

    /// <summary>Whether the list is pulled further than this beyond its end, which loads more rows.</summary>
    public bool IsMoveToEnd(float intensity) =>
        ItemsParams is not null && ScrollView is { } view && (view.Horizontal || view.Vertical) && Scrolled - EndMark > intensity;

    float EndMark => Start + Count * Step - ViewLength;

    void MoveTo(int index, float seconds)
    {
        var shown = (int)(ViewLength / Step);
        var x = index < Count - shown ? -Step * index : Offset.X - Step * (Count - shown);
        Tween.MoveAnchored(Content, new Vector2(Math.Min(0, x), 0), seconds);
    }
}

namespace Mirevo.Client.Framework;

public partial class ScrollViewFiller
{
    /// <summary>First row in sight.</summary>
    public int StartIdx => Math.Clamp((int)MathF.Floor((Scrolled - Start) / Step), 0, Math.Max(0, Count - 1));

    /// <summary>The one after the last row in sight.</summary>
    public int EndIdx => Math.Clamp((int)MathF.Ceiling((Scrolled - Start + ViewLength) / Step), 0, Count);

    /// <summary>Rows that the first screen of a vertical list shows; 0 for others.</summary>
    public int CurShowItemCount =>
        ItemsParams is null || IsHorizontal ? 0 : Math.Clamp((int)MathF.Ceiling((ViewLength - BorderSpace) / Step), 0, Count);

    float ViewLength => IsHorizontal ? ScrollView!.Viewport.Rect.Width : ScrollView!.Viewport.Rect.Height;

    /// <summary>How far the list has been scrolled on.</summary>
    float Scrolled => IsHorizontal ? -Content.AnchoredPosition.X : Content.AnchoredPosition.Y;

    /// <summary>Jumps so that a row of a vertical list lies about in the middle.</summary>
    public void SkipToIndex(int index)
    {
        var half = (int)(ViewLength / Step) / 2;
        Content.AnchoredPosition = new Vector2(0, index <= half ? 0 : index <= Count - half ? Start + Step * (index - 1 - half) : EndMark);
    }

    /// <summary>The same for a horizontal list.</summary>
    public void WidthSkipToIndex(int index)
    {
        var half = (int)(ViewLength / Step) / 2;
        Content.AnchoredPosition = new Vector2(
            index <= half ? 0 : index <= Count - half ? -Step * (index - 1 - half) : Offset.X - Step * Count + ViewLength, 0);
    }

    /// <summary>Runs to where a row of a horizontal list is the first; rows of the first half screen lie there anyhow.</summary>
    /// <param name="moverate">Seconds.</param>
    public void WidthMoveToIndex(int index, float moverate) => MoveTo(index <= (int)(ViewLength / Step) / 2 ? 0 : index, moverate);

    /// <summary>The same for any row: to turn over whole screens.</summary>
    /// <inheritdoc cref="WidthMoveToIndex"/>
    public void WidthMoveToIndex2(int index, float moverate) => MoveTo(Math.Max(0, index), moverate);

    /// <summary>Whether the list is pulled farther than that beyond its end: the sign to load more.</summary>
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

/*
 * Fills one row of the film list from an array that may be shorter than the row.
 */
namespace Mirevo.Client.Battle;

/// <summary>Films side by side.</summary>
public class UITeachingVideoRowItem : Component, IScrollViewFillItem
{
    public UIVideoItem[] Films = [];

    public void SetFillParam(object? p, int idx)
    {
        if (p is not VideoData[] films)
            return;
        // Places beyond the array get null, which hides them.
        for (var i = 0; i < Films.Length; i++)
            Films[i].InitUI(i < films.Length ? films[i] : null);
        Get<RowEntrance>()?.Fill(idx);
    }
}

namespace Mirevo.Client.UI;

/// <summary>The dots of a <see cref="ScrollViewPage"/>; a click on one goes to its page.</summary>
public class PagePoint : PageDots
{
    /// <param name="toIndexClick">Receives the page. Existing dots keep their old callback.</param>
    public void InitUI(int count, Action<int>? toIndexClick)
    {
        _goIndex?.SetActive(false);
        MakeDots(count, (dot, index) =>
        {
            dot.Name = $"{index}";
            if (toIndexClick is not null && dot.Get<Button>() is { } button)
                button.OnClick.Add(() => toIndexClick(index));
        });
        for (var i = 0; i < _goIndexList.Count; i++)
            _goIndexList[i].SetActive(i < count);
    }

    public void RefreshInfo(int index) => Light(index);
}

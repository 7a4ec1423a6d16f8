namespace Mirevo.Client.Framework;

/// <summary>The dots of a <see cref="ScrollRectHorizontalPage"/>.</summary>
public class CarouselPoint : PageDots
{
    public override void Initialize()
    {
        base.Initialize();
        _goIndex?.SetActive(false);
    }

    /// <summary>There are never fewer dots than before.</summary>
    public void InitUI(int count) => MakeDots(count);

    /// <param name="id">From 1.</param>
    public void RefreshInfo(int id) => Light(id - 1);
}

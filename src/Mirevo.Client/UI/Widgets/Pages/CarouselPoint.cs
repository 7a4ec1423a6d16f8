namespace Mirevo.Client.UI;

/// <summary>The dots of a <see cref="ScrollRectHorizontalPage"/>.</summary>
public class CarouselPoint : PageDots
{
    public override void Initialize()
    {
        base.Initialize();
        _goIndex?.SetActive(false);
    }

    /// <summary>Never removes dots.</summary>
    public void InitUI(int count) => MakeDots(count);

    /// <param name="id">Starts at 1.</param>
    public void RefreshInfo(int id) => Light(id - 1);
}

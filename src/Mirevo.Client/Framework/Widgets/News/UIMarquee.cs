namespace Mirevo.Client.Framework;

/// <summary>News that run across the screen.</summary>
[Pending]
public class UIMarquee : UIMenu<UIMarquee>
{
    public bool IsFade() => false;

    public void FadeIn() { }

    public void FadeOut() { }
}

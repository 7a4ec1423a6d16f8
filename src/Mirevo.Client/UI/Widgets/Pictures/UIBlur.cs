using System.Collections;

namespace Mirevo.Client.UI;

/// <summary>Shows a blurred snapshot of everything behind its window.</summary>
public class UIBlur : CustomPostProcess
{
    public RawImage blurImg;

    Target? rt;

    /// <summary>The window's canvas, hidden while the background is captured.</summary>
    Canvas? hidden;

    public void BlurScreenCapture()
    {
        if (hidden is null)
            StartRoutine(Take());
    }

    protected override void HookDisable() => ShowWindow();

    protected override void HookFreed()
    {
        base.HookFreed();
        rt.DestroyNow();
    }

    IEnumerator Take()
    {
        if ((hidden = GetAbove<Canvas>()?.RootCanvas) is not null)
            hidden.Enabled = false;
        yield return Wait.EndOfFrame;
        if (rt == null || (rt.Width, rt.Height) != (Screen.Width, Screen.Height))
        {
            rt.DestroyNow();
            rt = new Target(Screen.Width, Screen.Height, depth: false);
        }
        Blit.Copy(null, rt);
        Blur(rt, rt);
        blurImg.Texture = rt;
        ShowWindow();
    }

    void ShowWindow()
    {
        if (hidden != null)
            hidden.Enabled = true;
        hidden = null;
    }
}

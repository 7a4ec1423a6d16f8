/*
 * Captures the screen without the window's own canvas, blurs it and shows it in an image.
 * BlurScreenCapture starts a routine that hides the canvas, waits for the frame's end, copies the
 * screen and restores the canvas.
 */
using System.Collections;

namespace Mirevo.Client.UI;

/// <summary>Shows a blurred snapshot of everything behind its window.</summary>
public class UIBlur : CustomPostProcess
{
    public RawImage blurImg;

    Target? _rt;

    /// <summary>The window's canvas, hidden while the background is captured.</summary>
    Canvas? _hidden;

    public void BlurScreenCapture()
    {
        // A hidden canvas means that a capture is still under way.
        if (_hidden is null)
            StartRoutine(Take());
    }

    /// <summary>
    /// Keeps the canvas from staying hidden if this is disabled during a capture.
    /// </summary>
    protected override void HookDisable() => ShowWindow();

    protected override void HookFreed()
    {
        base.HookFreed();
        _rt.DestroyNow();
    }

    IEnumerator Take()
    {
        if ((_hidden = GetAbove<Canvas>()?.RootCanvas) is not null)
            _hidden.Enabled = false;
        yield return Wait.EndOfFrame;
        if (_rt == null || (_rt.Width, _rt.Height) != (Screen.Width, Screen.Height))
        {
            _rt.DestroyNow();
            _rt = new Target(Screen.Width, Screen.Height, depth: false);
        }
        Blit.Copy(null, _rt);
        Blur(_rt, _rt);
        blurImg.Texture = _rt;
        ShowWindow();
    }

    void ShowWindow()
    {
        if (_hidden != null)
            _hidden.Enabled = true;
        _hidden = null;
    }
}

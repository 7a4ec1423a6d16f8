/*
 * Plays one piece of music at a time on BgmSource and fades its volume. PlayBgm switches pieces at
 * once, while a fade is only stored in _volumeTween and moves on with each call of FadeMusic.
 * Storing a new fade, or starting a piece, drops the old fade together with its completion
 * callback.
 */
namespace Mirevo.Client.Framework;

public partial class AudioManager
{
    VolumeFade? _volumeTween;

    /// <summary>Plays a piece again and again; without one there is silence.</summary>
    public void SetBgm(string? clipName) => PlayBgm(clipName, loops: true);

    /// <summary>Plays a piece once.</summary>
    public void SetTmpBgm(string? clipName) => PlayBgm(clipName, loops: false);

    /// <param name="fadeTime">Seconds.</param>
    public void SetBgmFadeIn(string? clipName, float fadeTime)
    {
        if (string.IsNullOrEmpty(clipName))
        {
            SetBgmFadeOut(fadeTime);
            return;
        }
        // Must come before the fade is stored, because PlayBgm clears _volumeTween and sets the
        // full volume.
        SetBgm(clipName);
        if (BgmSource?.Sound == null)
            return;
        BgmSource.Volume = 0;
        _volumeTween = new VolumeFade(0, _bgmVolume * AudioClipsCfg.GetVolume(clipName), fadeTime, null);
    }

    public void SetBgmFadeOut(float fadeTime) => FadeOut(fadeTime, null);

    /// <summary>The old piece is silent before the new one begins: it takes twice the time.</summary>
    public void SetBgmFadeInOut(string? clipName, float fadeTime)
    {
        if (BgmSource?.Sound == null)
            SetBgmFadeIn(clipName, fadeTime);
        else
            FadeOut(fadeTime, () => SetBgmFadeIn(clipName, fadeTime));
    }

    /// <summary>2 plays twice as fast.</summary>
    public void SetBgmSpeed(float speed)
    {
        if (BgmSource != null)
            BgmSource.Pitch = speed;
    }

    void PlayBgm(string? clipName, bool loops)
    {
        if (BgmSource == null)
            return;
        _volumeTween = null; // it was for the piece before
        // Waits until the sound is loaded. An empty name gives null, which leaves the source
        // without a sound.
        BgmSource.Sound = GetAudioClip(clipName);
        if (BgmSource.Sound == null)
            return;
        BgmSource.Loops = loops;
        if (loops)
            BgmSource.Volume = _bgmVolume * AudioClipsCfg.GetVolume(clipName!);
        BgmSource.Play();
    }

    void FadeOut(float fadeTime, Action? then)
    {
        if (BgmSource?.Sound == null)
            return;
        // Starts at the present volume, so that interrupting a fade-in causes no jump.
        _volumeTween = new VolumeFade(BgmSource.Volume, 0, fadeTime, () =>
        {
            // The old piece is removed first; only then may the callback start the next one.
            BgmSource.Sound = null;
            then?.Invoke();
        });
    }

    void FadeMusic()
    {
        if (_volumeTween is not { } fade || BgmSource == null)
            return;
        BgmSource.Volume = fade.Advance(Time.Delta);
        if (!fade.IsOver)
            return;
        // Cleared before the callback, which may store a fade-in that would otherwise be lost.
        _volumeTween = null;
        fade.Completed?.Invoke();
    }
}

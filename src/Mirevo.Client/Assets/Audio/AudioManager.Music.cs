namespace Mirevo.Client.Assets;

public partial class AudioManager
{
    Tween _volumeTween;

    /// <summary>Plays a tune in a loop; null stops the music.</summary>
    public void SetBgm(string? clipName) => PlayBgm(clipName, loops: true);

    /// <summary>Plays a tune once.</summary>
    public void SetTmpBgm(string? clipName) => PlayBgm(clipName, loops: false);

    /// <param name="fadeTime">Seconds.</param>
    public void SetBgmFadeIn(string? clipName, float fadeTime)
    {
        if (string.IsNullOrEmpty(clipName))
        {
            SetBgmFadeOut(fadeTime);
            return;
        }
        SetBgm(clipName);
        if (BgmSource?.Sound == null)
            return;
        BgmSource.Volume = 0;
        FadeTo(_bgmVolume * AudioClipsCfg.GetVolume(clipName), fadeTime);
    }

    public void SetBgmFadeOut(float fadeTime) => FadeOut(fadeTime, null);

    /// <summary>Fades out the old tune, then fades in the new one, which takes twice the time.</summary>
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
        _volumeTween.Kill(); // it belongs to the previous tune, and so does the current volume
        BgmSource.Sound = GetAudioClip(clipName);
        if (BgmSource.Sound == null)
            return;
        BgmSource.Loops = loops;
        BgmSource.Volume = _bgmVolume * AudioClipsCfg.GetVolume(clipName!);
        BgmSource.Play();
    }

    void FadeOut(float fadeTime, Action? then)
    {
        if (BgmSource?.Sound == null)
            return;
        FadeTo(0, fadeTime).OnComplete(() =>
        {
            BgmSource.Sound = null;
            then?.Invoke();
        });
    }

    Tween FadeTo(float volume, float fadeTime)
    {
        _volumeTween.Kill();
        return _volumeTween = Tween.To(() => BgmSource!.Volume, value => BgmSource!.Volume = value, volume, fadeTime).SetTarget(BgmSource!);
    }
}

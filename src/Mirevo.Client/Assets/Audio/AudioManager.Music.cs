namespace Mirevo.Client.Assets;

public partial class AudioManager
{
    /// <summary>Seconds at which tunes were faded out.</summary>
    readonly Dictionary<string, float> _stops = [];

    Tween _volumeTween;
    string _tune = "";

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
        FadeTo(AudioClipsCfg.GetVolume(clipName), fadeTime);
    }

    public void SetBgmFadeOut(float fadeTime) => FadeOut(fadeTime, null);

    /// <summary>
    /// Fades out the old tune, then fades in the new one, which takes twice the time. Tunes that take turns go on where they stopped:
    /// otherwise only their beginnings would ever be heard.
    /// </summary>
    public void SetBgmFadeInOut(string? clipName, float fadeTime)
    {
        if (BgmSource?.Sound == null)
            GoOn();
        else
            FadeOut(fadeTime, GoOn);

        void GoOn()
        {
            SetBgmFadeIn(clipName, fadeTime);
            if (BgmSource?.Sound != null && _stops.TryGetValue(clipName!, out var stop))
                BgmSource.Time = stop;
        }
    }

    /// <summary>2 plays twice as fast.</summary>
    public void SetBgmSpeed(float speed)
    {
        if (BgmSource != null)
            BgmSource.Pitch = speed;
    }

    /// <summary>The tune goes on in the background, until another one begins.</summary>
    public void SoftenBgm(float share, float fadeTime)
    {
        if (BgmSource?.Sound != null)
            FadeTo(BgmSource.Volume * share, fadeTime);
    }

    void PlayBgm(string? clipName, bool loops)
    {
        if (BgmSource == null)
            return;
        _volumeTween.Kill(); // it belongs to the previous tune, and so does the current volume
        BgmSource.Sound = GetAudioClip(clipName);
        if (BgmSource.Sound == null)
            return;
        _tune = clipName!;
        BgmSource.Loops = loops;
        BgmSource.Volume = AudioClipsCfg.GetVolume(clipName!);
        BgmSource.Play();
    }

    void FadeOut(float fadeTime, Action? then)
    {
        if (BgmSource?.Sound == null)
            return;
        FadeTo(0, fadeTime).OnComplete(() =>
        {
            _stops[_tune] = BgmSource.Time;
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

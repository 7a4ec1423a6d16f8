/*
 * Switches the effects of a camera's CustomPostProcess on and off, and fades some of them with
 * tweens. Adding first removes the same effect without a fade, then sets its flag and starting
 * values; removing relies on the entry that adding left in the dictionary. Active effects and
 * their fades are found by a key made of kind and camera, so a running fade can be stopped before
 * the same effect starts another. A removal that fades leaves the entry in place until the tween
 * completes.
 */
namespace Mirevo.Client.Battle;

/// <summary>Effects on the picture of a camera, with or without fading.</summary>
public partial class ScreenEffectManager
{
    const int BlurDownSample = 6;

    /// <summary>Active effects by kind and camera.</summary>
    readonly Dictionary<string, CustomPostProcess> _postTreatmentDict = [];

    /// <summary>
    /// A blur has two tweens here, one for each EPostBlur suffix on its key. A finished tween can
    /// stay until its key is stopped or used again.
    /// </summary>
    readonly Dictionary<string, Tween> _postTreatmentTweenDict = [];

    /// <summary>Restarts the effect if it is already active. Does nothing if the camera doesn't support it.</summary>
    /// <param name="fadeTime">In seconds. Only black and white and blurs can fade.</param>
    public void AddPostTreatmentEffect(EPostTreatmentType tp, EScreenCameraType cameraTp, float fadeTime)
    {
        RemovePostTreatmentEffect(tp, cameraTp, 0);
        if (PictureOf(cameraTp) is not { } picture)
            return;
        var key = KeyOf(tp, cameraTp);
        // The removal above returns early if the key has no entry, so fades that outlived a
        // clearing of the entries are stopped here.
        StopFades(key);
        _postTreatmentDict[key] = picture;
        Switch(picture, tp, isOn: true);
        switch (tp)
        {
            case EPostTreatmentType.BlackAndWhite:
                // A fade starts from 1, the value that removal fades back to; without one the
                // colours go at once.
                picture.Saturation = fadeTime > 0 ? 1 : 0;
                if (fadeTime > 0)
                    FadeColours(key, picture, 0, fadeTime);
                break;
            case EPostTreatmentType.Blur_H or EPostTreatmentType.Blur_L when fadeTime > 0:
                (picture.DownSample, picture.Alpha) = (1, 0);
                // With a fadeTime of .5, DownSample goes from 1 to 6 and Alpha from 0 to 1 in the
                // same half second.
                FadeBlur(key, picture, BlurDownSample, 1, fadeTime);
                break;
            case EPostTreatmentType.Bloom_H:
                (picture.intensity, picture.iterations, picture.Threshold, picture.SoftThreshold) = (.6f, 4, 1.1f, .3f);
                break;
            case EPostTreatmentType.Bloom_L:
                (picture.intensity, picture.iterations, picture.Threshold, picture.SoftThreshold) = (.4f, 2, 1, .3f);
                break;
        }
    }

    /// <inheritdoc cref="AddPostTreatmentEffect"/>
    public void RemovePostTreatmentEffect(EPostTreatmentType tp, EScreenCameraType cameraTp, float fadeTime)
    {
        var key = KeyOf(tp, cameraTp);
        // If the camera is missing now, the entry stays, and a later call works on the stored
        // picture, which may belong to an older camera.
        if (!_postTreatmentDict.TryGetValue(key, out var picture) || PictureOf(cameraTp) == null)
            return;
        StopFades(key);
        if (picture.IsDestroyed) // the camera of an earlier match
            fadeTime = 0;
        switch (tp)
        {
            case EPostTreatmentType.BlackAndWhite when fadeTime > 0:
                // The flag stays on while the colours return. The second call has no fade time, so
                // it skips both guarded cases, clears the flag and drops the entry.
                FadeColours(key, picture, 1, fadeTime).OnComplete(() => RemovePostTreatmentEffect(tp, cameraTp, 0));
                return;
            case EPostTreatmentType.Blur_H or EPostTreatmentType.Blur_L when fadeTime > 0:
                Switch(picture, tp, isOn: false);
                FadeBlur(key, picture, 1, 0, fadeTime).OnComplete(() => _postTreatmentDict.Remove(key));
                return;
        }
        Switch(picture, tp, isOn: false);
        _postTreatmentDict.Remove(key);
    }

    /// <summary>Forgets the active effects without turning them off.</summary>
    public void ClearPostTreatmentEffect() => _postTreatmentDict.Clear();

    static void Switch(CustomPostProcess picture, EPostTreatmentType tp, bool isOn)
    {
        switch (tp)
        {
            case EPostTreatmentType.BlackAndWhite: picture.UseSaturation = isOn; break;
            case EPostTreatmentType.Blur_H or EPostTreatmentType.Blur_L: picture.UseBlur = isOn; break;
            case EPostTreatmentType.Bloom_H or EPostTreatmentType.Bloom_L: picture.UseBloom = isOn; break;
            case EPostTreatmentType.FXAA: picture.UseFXAA = isOn; break;
            case EPostTreatmentType.Vignette: picture.UseVignette = isOn; break;
        }
        // Derived from all flags, so turning off bloom while FXAA is on keeps the component
        // enabled.
        picture.Enabled = picture is { UseSaturation: true } or { UseBlur: true } or { UseBloom: true } or { UseFXAA: true }
            or { UseVignette: true };
    }

    /// <summary>
    /// HasInstance comes first, so Instance is only read for a camera that exists.
    /// </summary>
    static CustomPostProcess? PictureOf(EScreenCameraType cameraTp) => cameraTp switch
    {
        EScreenCameraType.UI => UISystem.HasInstance ? UISystem.Instance.Camera_.Get<CustomPostProcess>() : null,
        EScreenCameraType.Scene => BattleCamera.HasInstance ? BattleCamera.Instance.Cam.Get<CustomPostProcess>() : null,
        _ => null,
    };

    /// <summary>
    /// Gives "Blur_HScene", for example, and with a suffix "Blur_HSceneAlpha".
    /// </summary>
    static string KeyOf(EPostTreatmentType tp, EScreenCameraType cameraTp) => $"{tp}{cameraTp}";

    Tween FadeColours(string key, CustomPostProcess picture, float end, float seconds) =>
        Hold(key, picture, Tween.To(() => picture.Saturation, value => picture.Saturation = value, end, seconds));

    Tween FadeBlur(string key, CustomPostProcess picture, int downSample, float alpha, float seconds)
    {
        Hold(key + EPostBlur.DownSample, picture,
            Tween.To(() => picture.DownSample, value => picture.DownSample = value, downSample, seconds));
        // Callers attach OnComplete to this tween alone, which is enough because both last equally
        // long.
        return Hold(key + EPostBlur.Alpha, picture, Tween.To(() => picture.Alpha, value => picture.Alpha = value, alpha, seconds));
    }

    /// <summary>
    /// Replaces an earlier tween under the key without killing it, so StopFades has to run first.
    /// </summary>
    Tween Hold(string key, CustomPostProcess picture, Tween tween) => _postTreatmentTweenDict[key] = tween.SetTarget(picture);

    /// <summary>Otherwise an earlier fade could turn off the new effect.</summary>
    void StopFades(string key)
    {
        // Tries all three names whatever the kind; those without a tween are skipped.
        foreach (var name in (ReadOnlySpan<string>)[key, key + EPostBlur.DownSample, key + EPostBlur.Alpha])
            if (_postTreatmentTweenDict.Remove(name, out var tween))
                tween.Kill();
    }
}

using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>One banner: a downloaded picture, possibly animated, that links to a screen or page.</summary>
public class UIHallBannerItem : Component
{
    const int _gifFsp = 24;
    const float _interval = 1f / _gifFsp;
    const string GifEnding = ".gif";

    readonly List<Texture> _gifTextures = [];
    [Authored] UINetRawImage _rawImage;

    /// <summary>Says where a picture without words leads.</summary>
    [Authored] Text _caption;
    Action<CSDTBanner>? _onClick;
    Routine? _gifCor;
    int _playIndex;

    public CSDTBanner? banner { get; private set; }

    public void InitUI(CSDTBanner? banner, Action<CSDTBanner>? OnClick)
    {
        if (banner == null)
            return;
        (this.banner, _onClick) = (banner, OnClick);
        StopGif();
        var isGif = banner.PicUrl.EndsWith(GifEnding, StringComparison.OrdinalIgnoreCase);
        _rawImage.UserDefinedHandle = isGif ? OnGifDataLoadCmp : null;
        Show(false);
        ShowCaption();
        if (banner.PicUrl == "")
            _rawImage.CallBack = null; // the season's picture behind it stays visible
        else if (IsForeign(banner))
            _rawImage.SetFixedCDNRes(banner.PicUrl, OnLoaded);
        else
            _rawImage.SetCDNRes(Util.ProcessLagUrl(banner.PicUrl), banner.PicUrl, OnLoaded, bSupLoc: true);
    }

    public void OnClick()
    {
        if (banner != null)
            _onClick?.Invoke(banner);
    }

    /// <summary>Stops the animation while hidden.</summary>
    protected override void HookDisable() => CancelCalls();

    protected override void HookEnable()
    {
        Follow(Localization.DataChgDlg, ShowCaption);
        if (_gifTextures.Count > 0)
            CallRepeating(NextFrame, 0, _interval);
    }

    protected override void HookDestroy() => StopGif();

    static bool IsForeign(CSDTBanner banner) =>
        banner.PicUrl.StartsWith("http:", StringComparison.Ordinal) || banner.PicUrl.StartsWith("https:", StringComparison.Ordinal);

    void ShowCaption()
    {
        if (banner != null)
            _caption.Content = IsForeign(banner) ? "" : Localization.GetTextSimple($"City_Banner_{banner.SkipName}");
    }

    /// <summary>Shows the picture once loaded. Until then, and for a banner without one, that of the season is visible behind it.</summary>
    void OnLoaded()
    {
        if (_gifCor == null)
            Show(true);
    }

    void OnGifDataLoadCmp(byte[] bytes)
    {
        if (!bytes.AsSpan().StartsWith("GIF"u8))
        {
            Log.Error($"The banner's picture {banner?.PicUrl} is no GIF.");
            return;
        }
        StopGif();
        _gifCor = StartRoutine(Unpack(bytes));
    }

    /// <summary>Decodes one frame of the animation per frame of the game.</summary>
    IEnumerator Unpack(byte[] bytes)
    {
        var frames = new List<Texture>();
        foreach (var frame in Picture.DecodeFrames(bytes))
        {
            frames.Add(new Texture(frame));
            yield return null;
        }
        _gifTextures.AddRange(frames);
        _playIndex = 0;
        if (frames.Count == 0)
            yield break;
        Show(true);
        CallRepeating(NextFrame, 0, _interval);
    }

    void NextFrame()
    {
        if (_rawImage.Get<RawImage>() is { } image)
            image.Texture = _gifTextures[_playIndex];
        _playIndex = (_playIndex + 1) % _gifTextures.Count;
    }

    void StopGif()
    {
        CancelCalls();
        StopRoutine(_gifCor);
        _gifCor = null;
        foreach (var frame in _gifTextures)
            frame.Destroy();
        _gifTextures.Clear();
    }

    void Show(bool show)
    {
        if (_rawImage.Get<RawImage>() is { } image)
            image.Color = image.Color.WithAlpha(show ? 1 : 0);
        _caption.Node.SetActive(show);
    }
}

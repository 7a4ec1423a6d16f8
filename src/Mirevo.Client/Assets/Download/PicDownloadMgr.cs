namespace Mirevo.Client.Assets;

/// <summary>Loads pictures from any web address as sprites. Animated ones show their first frame.</summary>
[AutoCreateSingleton]
public class PicDownloadMgr : FileQueue<PicDownloadMgr>
{
    const float TimeOut = 15;

    /// <summary>By the paths of their files.</summary>
    readonly Dictionary<string, Sprite> _spritesCache = [];
    readonly Queue<(string Path, byte[] Bytes)> _bytesCache = [];
    Task<Picture>? _gif;
    string _gifPath = "";

    /// <param name="locPath">Where its file is kept.</param>
    /// <param name="bAddReq">Downloads it if missing.</param>
    /// <param name="action">Called once it has arrived; without it for an animated one, which the next call returns.</param>
    /// <returns>Null if it hasn't been downloaded yet.</returns>
    public Sprite? GetUrlSprite(string url, string locPath, bool bAddReq, Action<Sprite?>? action)
    {
        if (_spritesCache.TryGetValue(locPath, out var sprite))
            return sprite;
        if (File.Exists(locPath))
            return LoadSprite(locPath);
        if (bAddReq)
            AddEvent(ThreadEvent.Download(url, locPath, data => OnPicDown(data, action)));
        return null;
    }

    /// <summary>Clears the cache. Sprites in use stay valid.</summary>
    public void ClearUrlSprite() => _spritesCache.Clear();

    protected override bool IsSameFile(ThreadEvent queued, ThreadEvent ev) => queued.SavePath == ev.SavePath || queued.Url == ev.Url;

    protected override void Prepare(WebRequest request, string savePath) => request.Timeout = TimeOut;

    protected override void Pump()
    {
        base.Pump();
        if (_gif is { IsCompleted: true })
        {
            if (_gif.IsCompletedSuccessfully)
                _spritesCache[_gifPath] = SpriteOf(new Texture(_gif.Result, _gifPath));
            else
                NetPictures.Refuse(_gifPath, _gif.Exception!.GetBaseException());
            _gif = null;
        }
        if (_gif == null && _bytesCache.TryDequeue(out var next) && !_spritesCache.ContainsKey(next.Path))
            Decode(next.Path, next.Bytes);
    }

    /// <summary>Not within <see cref="Pump"/>, which would make the closure in every frame.</summary>
    void Decode(string path, byte[] bytes) => (_gif, _gifPath) = (Task.Run(() => Picture.Decode(bytes)), path);

    void OnPicDown(NotiData data, Action<Sprite?>? action)
    {
        if (data.IsFinished)
            action?.Invoke(_spritesCache.GetValueOrDefault(data.SavePath) ?? LoadSprite(data.SavePath));
    }

    /// <returns>Null for a damaged picture, and for an animated one, which is decoded in the background.</returns>
    Sprite? LoadSprite(string path)
    {
        if (path == _gifPath && _gif != null || _bytesCache.Any(waiting => waiting.Path == path))
            return null;
        var bytes = Utility.SafeReadAllBytes(path) ?? [];
        if (bytes.AsSpan().StartsWith("GIF8"u8))
        {
            _bytesCache.Enqueue((path, bytes));
            return null;
        }
        return NetPictures.TryLoad(path, bytes, out var texture, () => _spritesCache.Remove(path))
            ? _spritesCache[path] = SpriteOf(texture) : null;
    }

    static Sprite SpriteOf(Texture texture)
    {
        texture.Wrap = TextureWrap.Clamp;
        return new Sprite(texture) { Pivot = default };
    }
}

namespace Mirevo.Client.UI;

/// <summary>
/// Finds pictures by name in all atlases. An atlas stays loaded while any of its pictures is shown or a window requests
/// it.
/// </summary>
[AutoCreateSingleton]
public class UIAtlasManager : Singleton<UIAtlasManager>, IUIAtlasReference
{
    const string ListBundle = "artresources/ui/textures/atlasconfig.ab";

    /// <summary>Suffixes of picture names, by <see cref="eSpriteSizeType"/>.</summary>
    public static readonly string[] IconSizeSuffix = ["", "_s", "_m", "_b"];

    public List<UIAtlas> Atlases = [];

    public Dictionary<string, ResHandle> CachedPictures = [];

    /// <summary>The number of windows that keep an atlas loaded, by its name.</summary>
    readonly Dictionary<string, int> _atlasWhiteList = [];

    /// <summary>Atlases by the names of their pictures.</summary>
    readonly Dictionary<string, UIAtlas> _places = [];

    public override void Initialize() => Load();

    /// <summary>Reads the list of atlases again and forgets all pictures.</summary>
    public void Load()
    {
        (Atlases, CachedPictures) = ([], []);
        _places.Clear();
        if (!ABLoader.HasInstance)
            return;
        var texts = ABLoader.Instance.LoadAssetSync(ListBundle, null, true, typeof(TextAsset)).AllAssets ?? [];
        foreach (var text in texts.OfType<TextAsset>())
            if (RecordJson.Read(text.Text, typeof(UIAtlas)) is UIAtlas atlas)
                Add(atlas);
            else
                Log.Error($"Atlas '{text.Name}' is not described as it should be");
        ABLoader.Instance.UnloadAsset(ListBundle);
    }

    /// <summary>Pictures that are still shown disappear.</summary>
    public void UnLoadAll()
    {
        foreach (var handle in CachedPictures.Values.ToArray())
            Release(handle);
    }

    /// <summary>Returns the first atlas that has a picture with exactly this name.</summary>
    public UIAtlas? SearchAtlas(string name) => _places.GetValueOrDefault(name);

    /// <summary>Every successful load must be matched by one <see cref="UnloadSprite(string)"/>.</summary>
    /// <param name="holder">If null, nothing is loaded.</param>
    public Sprite? LoadSprite(string name, IUIAtlasReference? holder) => LoadPicture(name, holder)?.sp;

    public Sprite? LoadSprite(string name, eSpriteSizeType size, IUIAtlasReference? holder) =>
        LoadSprite(name + IconSizeSuffix[(int)size], holder);

    /// <summary>For pictures with their own texture. Call <see cref="UnloadTexture"/> once for each texture that was found.</summary>
    public Texture? LoadTexture(string name, IUIAtlasReference? holder)
    {
        if (LoadPicture(name, holder) is not { } handle)
            return null;
        if (handle.tex is null)
            Unload(name);
        return handle.tex;
    }

    public void UnloadSprite(string name) => Unload(name);

    public void UnloadSprite(string name, eSpriteSizeType size) => Unload(name + IconSizeSuffix[(int)size]);

    public void UnloadTexture(string name) => Unload(name);

    public bool CheckHasSprite(string name)
    {
        var found = LoadSprite(name, this) is not null;
        if (found)
            Unload(name);
        return found;
    }

    public bool CheckHasSprite(string name, eSpriteSizeType size) => CheckHasSprite(name + IconSizeSuffix[(int)size]);

    public bool CheckHasTexture(string name)
    {
        var found = LoadTexture(name, this) is not null;
        if (found)
            Unload(name);
        return found;
    }

    /// <summary>Keeps atlases loaded until <see cref="RemoveWhiteList"/> has been called the same number of times.</summary>
    public void AddWhiteList(string[] atlases)
    {
        foreach (var name in atlases)
            _atlasWhiteList[name] = _atlasWhiteList.GetValueOrDefault(name) + 1;
    }

    public void RemoveWhiteList(string[] atlases)
    {
        var free = false;
        foreach (var name in atlases)
            free |= (_atlasWhiteList[name] = _atlasWhiteList.GetValueOrDefault(name) - 1) == 0;
        if (!free)
            return;
        foreach (var handle in CachedPictures.Values.ToArray())
            TryRelease(handle);
    }

    void Add(UIAtlas atlas)
    {
        atlas.Name = Path.GetFileNameWithoutExtension(atlas.ABName);
        Atlases.Add(atlas);
        foreach (var sprite in atlas.Sprites)
            _places.TryAdd(sprite, atlas);
    }

    ResHandle? LoadPicture(string name, IUIAtlasReference? holder)
    {
        if (holder is null)
            return null;
        if (!CachedPictures.TryGetValue(name, out var handle))
        {
            if (SearchAtlas(name) is not { } atlas)
                return null;
            if (ABLoader.Instance.LoadAssetSync(atlas.ABName, name, false, typeof(Sprite)).Asset is not Sprite sprite)
            {
                ABLoader.Instance.UnloadAsset(atlas.ABName);
                Log.Error($"LoadPicture[{name}]Error!");
                return null;
            }
            CachedPictures[name] = handle = new ResHandle(name, atlas, sprite);
        }
        handle.IncRef();
        return handle;
    }

    void Unload(string name)
    {
        if (!CachedPictures.TryGetValue(name, out var handle))
            return;
        handle.DecRef();
        TryRelease(handle);
    }

    void TryRelease(ResHandle handle)
    {
        if (handle.RefCount < 1 && handle.atlas.RefCount <= 0 && _atlasWhiteList.GetValueOrDefault(handle.atlas.Name) <= 0)
            Release(handle);
    }

    void Release(ResHandle handle)
    {
        handle.atlas.RefCount -= handle.RefCount; // the references that are lost
        CachedPictures.Remove(handle.Name);
        ABLoader.Instance.UnloadAsset(handle.atlas.ABName);
    }
}

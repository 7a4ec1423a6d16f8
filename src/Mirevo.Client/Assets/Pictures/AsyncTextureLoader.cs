using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>Loads packaged textures one after the other. Each texture is shared by everyone who requests it.</summary>
[AutoCreateSingleton]
public class AsyncTextureLoader : ComponentSingleton<AsyncTextureLoader>
{
    readonly Dictionary<string, AsyncLoadInfo> _loadDict = [];
    readonly List<string> _toLoadList = [];

    /// <param name="callback">Receives null if the texture doesn't exist. Called immediately if it is already loaded.</param>
    public void LoadTexture(string resKey, Action<Texture?>? callback)
    {
        if (!_loadDict.TryGetValue(resKey, out var info))
        {
            _loadDict[resKey] = info = new AsyncLoadInfo();
            _toLoadList.Add(resKey);
        }
        if (info.Finish)
            callback?.Invoke(info.Tex);
        else
            info.Callback += callback;
    }

    /// <summary>Sets the texture of a material, if the material still exists then.</summary>
    public void LoadTexture(string resKey, Material? mat)
    {
        if (mat == null)
            return;
        LoadTexture(resKey, texture =>
        {
            if (mat != null)
                mat.Texture = texture;
        });
    }

    /// <summary>Clears everything without calling the waiting callbacks.</summary>
    public void ClearAll()
    {
        _toLoadList.Clear();
        _loadDict.Clear();
    }

    /// <summary>Forgets the loaded textures. Objects that use them keep them.</summary>
    public void UnloadUnused()
    {
        foreach (var (resKey, info) in _loadDict)
            if (info.Finish)
                _loadDict.Remove(resKey);
    }

    protected override void HookEnable() => StartRoutine(Load());

    IEnumerator Load()
    {
        while (true)
        {
            if (_toLoadList.Count == 0)
            {
                yield return null;
                continue;
            }
            var resKey = _toLoadList[0];
            var handle = EngineResLoader.LoadAssetAsync<Texture>(resKey);
            while (handle.IsLoading)
                yield return null;
            _toLoadList.Remove(resKey);
            if (_loadDict.TryGetValue(resKey, out var info) && !info.Finish)
                info.End(handle.Asset as Texture);
        }
    }

    sealed class AsyncLoadInfo
    {
        public Texture? Tex;
        public bool Finish;
        public Action<Texture?>? Callback;

        public void End(Texture? texture)
        {
            (Tex, Finish) = (texture, true);
            var callback = Callback;
            Callback = null;
            Utility.TryCatch(callback, texture);
        }
    }
}

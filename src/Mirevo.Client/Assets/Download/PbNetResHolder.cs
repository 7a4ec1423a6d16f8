using Google.Protobuf;

namespace Mirevo.Client.Assets;

/// <summary>A record stored on the server and cached on the device until the server reports another MD5.</summary>
/// <param name="crypt">The file is stored scrambled.</param>
public class PbNetResHolder<T>(string fileName, bool crypt) where T : class, IMessage<T>, new()
{
    /// <summary>Raised when the record has changed.</summary>
    public Action? UpdateCallback;

    string _destMd5 = "";

    public T? Data { get; set; }

    /// <summary>The record has to be requested from the server.</summary>
    public bool NeedUpdate { get; private set; } = true;

    public virtual string FilePath => $"{Utility.PersistentDataPath}/Pb/{fileName}.dat";

    /// <summary>Sets the MD5 of the server's current record.</summary>
    public void SetMd5(string? md5)
    {
        md5 ??= "";
        if (md5 == _destMd5)
            return;
        var isFirst = _destMd5 == "";
        _destMd5 = md5;
        NeedUpdate = !isFirst || !LoadFromCache();
        if (!NeedUpdate)
            UpdateCallback?.Invoke();
    }

    /// <summary>Stores a received record in the cache.</summary>
    public void SetData(T data)
    {
        Data = data;
        NeedUpdate = false;
        SaveToCache();
        UpdateCallback?.Invoke();
    }

    /// <returns>False if the file is missing or its MD5 differs.</returns>
    public bool LoadFromCache()
    {
        if (Utility.SafeReadAllBytes(FilePath) is not { } bytes)
            return false;
        if (crypt)
            Utility.SelfXorCrypt(bytes, 1);
        if (Utility.md5bytes(bytes) != _destMd5 || Utility.LoadPbRes<T>(bytes) is not { } data)
            return false;
        Data = data;
        return true;
    }

    public void SaveToCache()
    {
        if (Data?.ToByteArray() is { Length: > 0 } bytes)
            Utility.SafeWriteAllBytes(FilePath, crypt ? Utility.SelfXorCrypt(bytes, 1)! : bytes);
    }
}

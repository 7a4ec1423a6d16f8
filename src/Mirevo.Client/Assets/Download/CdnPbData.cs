/*
 * Requests a cached network file through the base class and parses its bytes into a Protobuf
 * message.
 */
using Google.Protobuf;

namespace Mirevo.Client.Assets;

/// <summary>A file that contains one record.</summary>
public class CdnPbData<T> : CdnFileData<T> where T : class, IMessage<T>, new()
{
    /// <inheritdoc cref="CdnFileData{T}.ReqFileData"/>
    public static new CdnPbData<T> ReqFileData(string[] cdnUrls, string relativePath, Action<T?>? callback,
        bool inCache = false, int maxRetryCnt = 1)
    {
        // The base method would create a plain CdnFileData, whose ConvertData casts the bytes
        // instead of parsing them.
        var file = new CdnPbData<T>();
        file.Init(cdnUrls, relativePath, callback, inCache, maxRetryCnt);
        return file;
    }

    protected override T? ConvertData(byte[] bytes) => Utility.LoadPbRes<T>(bytes);
}

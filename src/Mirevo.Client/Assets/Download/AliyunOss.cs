using System.Text.Json;
using Aliyun.OSS;
using Aliyun.OSS.Common;

namespace Mirevo.Client.Assets;

/// <summary>
/// Puts pictures where other players can see them. A service of the maker hands out credentials for a short time; they are kept in memory
/// only. Everything here waits for the network.
/// </summary>
public class AliyunOss
{
    /// <summary>Seconds for which credentials are good.</summary>
    const long updataTime = 1800;
    /// <summary>Names the service in the host's settings, for editions without one of their own. Without either nothing is uploaded.</summary>
    const string ServiceKey = "shareCredentialUrl";
    /// <summary>Seconds for which the game may stand.</summary>
    const float Patience = 10;

    static readonly JsonSerializerOptions allParts = new() { RespectRequiredConstructorParameters = true, RespectNullableAnnotations = true };

    static AliyunOss? mSelf;

    Credentials? credentials;
    OssClient? client;
    /// <summary>When the credentials were handed out, in seconds of the server's time.</summary>
    long handedOut;

    public static AliyunOss Instance => mSelf ??= new AliyunOss();

    static string Service => GlobalConfig.Instance.GetChannelConfig().AliYunUrl is { Length: > 0 } own && !PlatformBridge.IsForceChineseMainland
        ? own
        : AppUtil.GetBaseConfigValueByKey(ServiceKey) ?? "";

    /// <param name="path">The file.</param>
    /// <param name="name">What it is to be called there.</param>
    /// <returns>Its public address; empty when it could not be uploaded.</returns>
    public string OssAb(string path, string name)
    {
        if (client == null || Util.GetSvrUtcTime() - handedOut > updataTime)
            GetData();
        if (client == null || credentials == null)
            return "";
        try
        {
            client.PutObject(credentials.Bucket, credentials.FileDir + name, path);
            var address = credentials.Domain + credentials.FileDir + name;
            Log.Info($"Oss succeeded: {address}");
            return address;
        }
        catch (Exception fault)
        {
            Log.Error($"Oss err: {fault.Message}");
            return "";
        }
    }

    void GetData()
    {
        var address = Service;
        if (address == "")
        {
            Log.Warning($"Pictures can't be uploaded: name a service for it under '{ServiceKey}' in the host's settings.");
            return;
        }
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttps && !uri.IsLoopback))
        {
            Log.Error($"{address} hands out keys, which only https keeps from others on the way.");
            return;
        }
        using var request = WebRequest.Get(address);
        if (request.WaitNow(Patience) && request.Failure == WebFailure.None)
            SetPlatformData(request.Text);
        else
            Log.Error("域名错误：" + address);
    }

    void SetPlatformData(string json)
    {
        try
        {
            var given = JsonSerializer.Deserialize<Credentials>(json, allParts) ?? throw new JsonException();
            client = new OssClient(given.Endpoint, given.AccessKeyId, given.AccessKeySecret, given.SecurityToken,
                new ClientConfiguration { ConnectionTimeout = (int)(1000 * Patience), MaxErrorRetry = 1 });
            (credentials, handedOut) = (given, Util.GetSvrUtcTime());
        }
        catch (Exception fault) when (fault is JsonException or ArgumentException or UriFormatException)
        {
            Log.Error("阿里云数据解析异常"); // without the text: it may hold a key
        }
    }

    sealed record Credentials(string Endpoint, string SecurityToken, string Bucket, string AccessKeyId, string AccessKeySecret, string FileDir, string Domain);
}

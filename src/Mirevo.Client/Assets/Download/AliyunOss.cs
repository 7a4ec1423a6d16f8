using System.Text.Json;
using Aliyun.OSS;
using Aliyun.OSS.Common;

namespace Mirevo.Client.Assets;

/// <summary>
/// Uploads pictures so that other players can see them. The maker's service issues short-lived credentials, which are only kept in
/// memory. All methods block until the network has answered.
/// </summary>
public class AliyunOss
{
    /// <summary>Seconds for which credentials are valid.</summary>
    const long updataTime = 1800;
    /// <summary>
    /// Setting of the host with the service's address, used if the edition doesn't set its own. Without either, nothing is uploaded.
    /// </summary>
    const string ServiceKey = "shareCredentialUrl";
    /// <summary>The game blocks for this many seconds at most.</summary>
    const float Patience = 10;

    static readonly JsonSerializerOptions _allParts =
        new() { RespectRequiredConstructorParameters = true, RespectNullableAnnotations = true };

    static AliyunOss? _mSelf;

    Credentials? _credentials;
    OssClient? _client;
    /// <summary>When the credentials were issued, in seconds of server time.</summary>
    long _handedOut;

    public static AliyunOss Instance => _mSelf ??= new AliyunOss();

    static string Service => GlobalConfig.Instance.GetChannelConfig().AliYunUrl is { Length: > 0 } own && !Utility.IsForceChineseMainland
        ? own
        : AppUtil.GetBaseConfigValueByKey(ServiceKey) ?? "";

    /// <param name="path">The file.</param>
    /// <param name="name">The file's name on the server.</param>
    /// <returns>Its public address; empty if the upload failed.</returns>
    public string OssAb(string path, string name)
    {
        if (_client == null || Util.GetSvrUtcTime() - _handedOut > updataTime)
            GetData();
        if (_client == null || _credentials == null)
            return "";
        try
        {
            _client.PutObject(_credentials.Bucket, _credentials.FileDir + name, path);
            var address = _credentials.Domain + _credentials.FileDir + name;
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
            Log.Warning($"Pictures can't be uploaded: set '{ServiceKey}' in the host's base config to the address of an upload service.");
            return;
        }
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttps && !uri.IsLoopback))
        {
            Log.Error($"{address} issues keys, so it must be an https address. Nothing was uploaded.");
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
            var given = JsonSerializer.Deserialize<Credentials>(json, _allParts) ?? throw new JsonException();
            _client = new OssClient(given.Endpoint, given.AccessKeyId, given.AccessKeySecret, given.SecurityToken,
                new ClientConfiguration { ConnectionTimeout = (int)(1000 * Patience), MaxErrorRetry = 1 });
            (_credentials, _handedOut) = (given, Util.GetSvrUtcTime());
        }
        catch (Exception fault) when (fault is JsonException or ArgumentException or UriFormatException)
        {
            Log.Error("阿里云数据解析异常"); // don't log the text: it may contain a key
        }
    }

    sealed record Credentials(string Endpoint, string SecurityToken, string Bucket, string AccessKeyId, string AccessKeySecret,
        string FileDir, string Domain);
}

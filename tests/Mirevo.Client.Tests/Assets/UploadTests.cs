/*
 * Checks that AliyunOss fetches credentials from the address in the base config, uploads a file
 * with them and returns its public link. ContentServer plays both the credential service and the
 * storage.
 */
namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class UploadTests : IDisposable
{
    readonly TestPackage _package = new();
    readonly ContentServer _network = new();
    readonly TestHost _host = new();

    public void Dispose()
    {
        _host.Dispose();
        _network.Dispose();
        _package.Dispose();
    }

    [Fact]
    public void PictureGoesWhereTheCredentialsSay()
    {
        Utility.SafeWriteAllText(_package["picture.png"], "picture");
        _host["getBaseConfig"] = $$"""{"shareCredentialUrl":"{{_network.Address}}/shareApi/tst"}""";
        var service = new AliyunOss();
        // Nothing is served at the credential path yet; a failure is an empty string, not an
        // exception.
        Assert.Equal("", service.OssAb(_package["picture.png"], "a.png"));

        _network.Add("/shareApi/tst", $$"""
            {"Endpoint":"{{_network.Address}}","Bucket":"pictures","AccessKeyId":"id","AccessKeySecret":"secret","SecurityToken":"token","FileDir":"share/","Domain":"https://shown/"}
            """);
        // The link is Domain, FileDir and name joined, while the upload itself goes to Endpoint.
        Assert.Equal("https://shown/share/a.png", service.OssAb(_package["picture.png"], "a.png"));
        Assert.Contains("share/a.png", Assert.Single(_network.Stored));
        Assert.Equal("", service.OssAb(_package["missing.png"], "b.png"));
        Assert.DoesNotContain(_package.TakeLog(), line => line.Contains("secret"));
    }
}

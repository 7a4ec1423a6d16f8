namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class UploadTests : IDisposable
{
    readonly TestPackage package = new();
    readonly ContentServer network = new();
    readonly TestHost host = new();

    public void Dispose()
    {
        host.Dispose();
        network.Dispose();
        package.Dispose();
    }

    [Fact]
    public void PictureGoesWhereTheCredentialsSay()
    {
        Utility.SafeWriteAllText(package["picture.png"], "picture");
        host["getBaseConfig"] = $$"""{"shareCredentialUrl":"{{network.Address}}/shareApi/tst"}""";
        var service = new AliyunOss();
        Assert.Equal("", service.OssAb(package["picture.png"], "a.png"));

        network.Add("/shareApi/tst", $$"""
            {"Endpoint":"{{network.Address}}","Bucket":"pictures","AccessKeyId":"id","AccessKeySecret":"secret","SecurityToken":"token","FileDir":"share/","Domain":"https://shown/"}
            """);
        Assert.Equal("https://shown/share/a.png", service.OssAb(package["picture.png"], "a.png"));
        Assert.Contains("share/a.png", Assert.Single(network.Stored));
        Assert.Equal("", service.OssAb(package["missing.png"], "b.png"));
        Assert.DoesNotContain(package.TakeLog(), line => line.Contains("secret"));
    }
}

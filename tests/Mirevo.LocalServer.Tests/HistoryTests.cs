using System.Net;
using System.Net.Sockets;
using System.Text;
using Mirevo.LocalServer.Http;

namespace Mirevo.LocalServer.Tests;

public sealed class HistoryTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("mirevo-history-").FullName;
    readonly StaticHttp _http;
    readonly CancellationToken _stop = TestContext.Current.CancellationToken;

    public HistoryTests()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "open"));
        File.WriteAllText(Path.Combine(_folder, "open", "7 b.bin"), "match");
        File.WriteAllText(Path.Combine(_folder, "secret"), "secret");
        Directory.CreateDirectory(Path.Combine(_folder, "open-too"));
        File.WriteAllText(Path.Combine(_folder, "open-too", "secret"), "secret");
        _http = new(Path.Combine(_folder, "open"), TimeProvider.System);
    }

    [Fact]
    public async Task AnOrdinaryClientGetsAFile()
    {
        using var client = new HttpClient();
        Assert.Equal("match", await client.GetStringAsync(_http.Url + "/7%20b.bin?time=1", _stop));
        Assert.Equal(HttpStatusCode.NotFound, (await client.GetAsync(_http.Url + "/8.bin", _stop)).StatusCode);
    }

    [Theory]
    [InlineData("GET /../secret HTTP/1.1\r\nHost: {0}\r\n\r\n")]
    [InlineData("GET /%2e%2e/open-too/secret HTTP/1.1\r\nHost: {0}\r\n\r\n")]
    [InlineData("GET /{1}/secret HTTP/1.1\r\nHost: {0}\r\n\r\n")]
    [InlineData("GET /a%00b HTTP/1.1\r\nHost: {0}\r\n\r\n")]
    [InlineData("GET / HTTP/1.1\r\nHost: {0}\r\n\r\n")]
    [InlineData("GET /7%20b.bin HTTP/1.1\r\nHost: games.example\r\n\r\n")]
    [InlineData("POST /7%20b.bin HTTP/1.1\r\nHost: {0}\r\n\r\n")]
    [InlineData("nonsense\r\n\r\n")]
    public async Task NothingElseLeavesTheFolder(string request)
    {
        var address = _http.Url["http://".Length..];
        using var client = new TcpClient();
        await client.ConnectAsync(IPEndPoint.Parse(address), _stop);
        using var stream = client.GetStream();
        await stream.WriteAsync(Encoding.ASCII.GetBytes(string.Format(request, address, _folder)), _stop);
        client.Client.Shutdown(SocketShutdown.Send);
        var answer = await new StreamReader(stream).ReadToEndAsync(_stop);
        Assert.StartsWith("HTTP/1.1 404 ", answer);
        Assert.EndsWith("\r\n\r\n", answer);
    }

    public void Dispose()
    {
        _http.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}

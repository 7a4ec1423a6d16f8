using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public sealed class WebRequestTests : IDisposable
{
    const string Story = "0123456789";

    readonly Game _game = new();
    readonly HttpListener _server = new();
    readonly string _address;
    readonly string _folder = Directory.CreateTempSubdirectory("web").FullName;

    public WebRequestTests()
    {
        _address = $"http://127.0.0.1:{FreePort()}/";
        _server.Prefixes.Add(_address);
        _server.Start();
        _ = Serve();
    }

    [Fact]
    public void AnswersComeWithAFrame()
    {
        var heard = 0;
        var request = WebRequest.Post(_address + "echo", "hello").With("X-Mark", "7");
        request.Done += _ => heard++;
        request.Send();
        Assert.False(request.IsDone);
        Wait(request);
        Assert.Equal(("hello 7", 200, 1), (request.Text, request.Status, heard));
        Assert.Equal("yes", request.Header("X-Answer"));
    }

    [Theory]
    [InlineData("missing", WebFailure.Refused, 404)]
    [InlineData("slow", WebFailure.TimedOut, 0)]
    public void FailuresAreToldApart(string page, WebFailure failure, int status)
    {
        var request = WebRequest.Get(_address + page);
        if (failure == WebFailure.TimedOut)
            request.Timeout = .3f;
        Wait(request.Send());
        Assert.Equal((failure, status), (request.Failure, request.Status));
        Assert.NotEqual("", request.Error);
    }

    [Fact]
    public void NobodyThereAndCancelledAreFailuresToo()
    {
        var nobody = WebRequest.Get($"http://127.0.0.1:{FreePort()}/").Send();
        var cancelled = WebRequest.Get(_address + "slow").Send();
        cancelled.Cancel();
        Wait(nobody);
        Wait(cancelled);
        Assert.Equal((WebFailure.Unreachable, WebFailure.Cancelled), (nobody.Failure, cancelled.Failure));
    }

    [Theory]
    [InlineData("0123", Story)]
    [InlineData("", Story)]
    [InlineData(Story, Story)]
    public void DownloadsGoOnWhereTheyStopped(string kept, string whole)
    {
        var file = Path.Combine(_folder, "story");
        File.WriteAllText(file, kept);
        var request = WebRequest.Get(_address + "story").Into(file, resume: true).Send();
        Wait(request);
        Assert.Equal((WebFailure.None, whole), (request.Failure, File.ReadAllText(file)));
    }

    [Theory]
    [InlineData("story", "0123", 206, "continues 6|456789|end")]
    [InlineData("story", Story, 200, "continues 0|end")]
    [InlineData("anew", "0123", 200, "anew 10|0123456789|end")]
    [InlineData("cut", "0123", 206, "continues 6|456")]
    [InlineData("missing", "0123", 404, "")]
    public void ReceiversGetWhatTheyLack(string page, string kept, int status, string heard)
    {
        var receiver = new Receiver(kept.Length);
        var request = WebRequest.Get(_address + page).Into(receiver).Send();
        Wait(request);
        Assert.Equal((status, heard), (request.Status, receiver.Heard));
        Assert.Equal(heard.EndsWith("end"), request.Failure == WebFailure.None);
    }

    [Fact]
    public void AReceiverThatFailsEndsTheRequest()
    {
        var request = WebRequest.Get(_address + "story").Into(new Receiver(0) { IsFull = true }).Send();
        Wait(request);
        Assert.Equal((WebFailure.NotKept, "full"), (request.Failure, request.Error));
    }

    [Fact]
    public void LocalFilesAreReadAlike()
    {
        var file = Path.Combine(_folder, "a b.txt");
        File.WriteAllText(file, Story);
        var (plain, url, missing) =
            (WebRequest.Get(file).Send(), WebRequest.Get(new Uri(file).AbsoluteUri).Send(), WebRequest.Get(file + "x").Send());
        Wait(plain);
        Wait(url);
        Wait(missing);
        Assert.Equal((Story, Story, WebFailure.Unreachable), (plain.Text, url.Text, missing.Failure));
    }

    public void Dispose()
    {
        _server.Close();
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    void Wait(WebRequest request)
    {
        for (var end = DateTime.UtcNow.AddSeconds(10); !request.IsDone && DateTime.UtcNow < end; Thread.Yield())
            _game.Run();
        Assert.True(request.IsDone);
    }

    async Task Serve()
    {
        while (_server.IsListening)
        {
            HttpListenerContext call;
            try { call = await _server.GetContextAsync(); }
            catch (Exception) { return; } // closed
            _ = Answer(call.Request, call.Response);
        }
    }

    static async Task Answer(HttpListenerRequest request, HttpListenerResponse response)
    {
        var text = "";
        switch (request.Url!.AbsolutePath)
        {
            case "/echo":
                text = await new StreamReader(request.InputStream).ReadToEndAsync() + " " + request.Headers["X-Mark"];
                response.Headers["X-Answer"] = "yes";
                break;
            case "/story":
                text = Story;
                if (request.Headers["Range"] is { } range)
                {
                    var from = int.Parse(range["bytes=".Length..^1]);
                    response.StatusCode = from < Story.Length ? 206 : 416;
                    response.Headers["Content-Range"] = from < Story.Length
                        ? $"bytes {from}-{Story.Length - 1}/{Story.Length}" : $"bytes */{Story.Length}";
                    text = Story[from..];
                }
                break;
            case "/anew": text = Story; break;
            case "/cut":
                response.StatusCode = 206;
                response.ContentLength64 = 6;
                await response.OutputStream.WriteAsync("456"u8.ToArray());
                await Task.Delay(50); // or the end overtakes the bytes
                response.Abort();
                return;
            case "/slow": return;
            default: response.StatusCode = 404; break;
        }
        response.Close(Encoding.UTF8.GetBytes(text), willBlock: false);
    }

    sealed class Receiver(int kept) : IWebReceiver
    {
        readonly List<string> _heard = [];

        public string Heard => string.Join('|', _heard);
        public bool IsFull { get; init; }
        public long Kept => kept;
        public int Room => 4;

        public void Begin(bool continues, long length) => _heard.Add($"{(continues ? "continues" : "anew")} {length}");

        public bool Take(ReadOnlySpan<byte> piece)
        {
            if (IsFull)
                throw new IOException("full");
            if (_heard.Count == 1)
                _heard.Add("");
            _heard[1] += Encoding.UTF8.GetString(piece);
            return true;
        }

        public void End() => _heard.Add("end");
    }

    static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}

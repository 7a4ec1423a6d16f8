using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Mirevo.Engine;

/// <summary>
/// One exchange over HTTP, or the reading of a local file by the same call. Its end is seen on the main thread, one frame after
/// <see cref="Send"/> at the earliest; routines can wait for it.
/// </summary>
public sealed class WebRequest : Wait, IDisposable
{
    const int PieceLength = 1 << 16;

    static readonly HttpClient _client = new(new SocketsHttpHandler { AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
        { Timeout = System.Threading.Timeout.InfiniteTimeSpan };
    static readonly List<WebRequest> _running = [];

    readonly CancellationTokenSource _ending = new();
    readonly List<(string Name, string Value)> _headers = [];
    readonly HttpMethod _method;
    readonly byte[]? _body;
    readonly string _contentType;
    Task<Answer>? _exchange;
    string? _path;
    WebInbox? _inbox;
    bool _resumes, _isCancelled;
    string _notKept = "";
    int _status;
    long _received, _expected = -1;

    sealed record Answer(int Status, byte[] Bytes, Dictionary<string, string> Headers,
        WebFailure Failure = WebFailure.None, string Error = "");

    static WebRequest() => Frame.On(FrameStep.Input, Deliver);

    WebRequest(HttpMethod method, string address, byte[]? body = null, string contentType = "")
        => (_method, Address, _body, _contentType) = (method, address, body, contentType);

    public static WebRequest Get(string address) => new(HttpMethod.Get, address);
    public static WebRequest Head(string address) => new(HttpMethod.Head, address);
    public static WebRequest Post(string address, byte[] body, string contentType = "application/octet-stream") =>
        new(HttpMethod.Post, address, body, contentType);
    public static WebRequest Post(string address, string text, string contentType = "application/json") =>
        Post(address, Encoding.UTF8.GetBytes(text), contentType);

    /// <summary>Sends fields as a web form does.</summary>
    public static WebRequest Post(string address, IEnumerable<KeyValuePair<string, string>> fields)
        => Post(address,
            string.Join('&', fields.Select(static field => $"{WebUtility.UrlEncode(field.Key)}={WebUtility.UrlEncode(field.Value)}")),
            "application/x-www-form-urlencoded");

    public string Address { get; }

    /// <summary>Seconds until it is given up; 0 waits for ever.</summary>
    public float Timeout { get; set; }

    public bool IsDone { get; private set; }

    public override bool KeepWaiting => !IsDone;

    public WebFailure Failure { get; private set; }

    /// <summary>What went wrong, for the log; empty when nothing did.</summary>
    public string Error { get; private set; } = "";

    /// <summary>Of HTTP; 0 without an answer. One that broke off has its status all the same.</summary>
    public int Status { get; private set; }

    /// <summary>0 to 1; stays 0 when the server does not tell the length.</summary>
    public float Progress => IsDone ? 1 : Interlocked.Read(ref _expected) is var all and > 0 ? Math.Min(1, Received / (float)all) : 0;

    /// <summary>Bytes that have come in by now, those of an earlier attempt included.</summary>
    public long Received => Interlocked.Read(ref _received);

    /// <summary>Empty when it went to a file.</summary>
    public byte[] Bytes { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>On the main thread, once.</summary>
    public event Action<WebRequest>? Done;

    /// <summary>Of the answer; null when it has no such header.</summary>
    public string? Header(string name) =>
        _exchange is { IsCompletedSuccessfully: true } ? _exchange.Result.Headers.GetValueOrDefault(name) : null;

    /// <summary>The answer as a picture, damaged ones as a placeholder.</summary>
    public Texture ToTexture() => Texture.Load(Bytes, Address);

    public WebRequest With(string header, string value)
    {
        _headers.Add((header, value));
        return this;
    }

    /// <summary>The answer goes into a file instead of memory.</summary>
    /// <param name="resume">Keeps what the file has already and asks only for the rest.</param>
    public WebRequest Into(string path, bool resume = false)
    {
        (_path, _resumes) = (path, resume);
        return this;
    }

    /// <summary>The answer goes to a receiver, which may have the beginning already.</summary>
    public WebRequest Into(IWebReceiver receiver)
    {
        _inbox = new WebInbox(receiver);
        return this;
    }

    public WebRequest Send()
    {
        if (_exchange != null)
            throw new InvalidOperationException($"The request to {Address} was sent already.");
        _running.Add(this);
        if (Timeout > 0)
            _ending.CancelAfter(TimeSpan.FromSeconds(Timeout));
        _exchange = Task.Run(Exchange);
        return this;
    }

    /// <summary>Ends it as failed, in the next frame.</summary>
    public void Cancel()
    {
        _isCancelled = true;
        _ending.Cancel();
    }

    /// <summary>Stops the game until there is an answer. Only for a quick look at a near host.</summary>
    /// <returns>False when it took longer.</returns>
    public bool WaitNow(float seconds)
    {
        if (_exchange == null)
            Send();
        if (!_exchange!.Wait(TimeSpan.FromSeconds(seconds)))
            return false;
        Finish();
        return true;
    }

    public void Dispose()
    {
        if (!IsDone)
            Cancel();
        _inbox = null;
        Done = null;
    }

    static void Deliver()
    {
        for (var i = _running.Count - 1; i >= 0; i--)
            if (_running[i]._exchange is { IsCompleted: true })
                _running[i].Finish();
            else
                _running[i].Hand(isWhole: false);
    }

    void Finish()
    {
        _running.Remove(this);
        if (IsDone)
            return;
        var answer = _exchange!.Result;
        Hand(isWhole: answer.Failure == WebFailure.None);
        if (_notKept != "")
            answer = answer with { Failure = WebFailure.NotKept, Error = _notKept };
        (Status, Bytes, Failure, Error, IsDone) = (answer.Status, answer.Bytes, answer.Failure, answer.Error, true);
        try { Done?.Invoke(this); }
        catch (Exception exception) { Log.Exception(exception, $"answer of {Address}"); }
    }

    /// <summary>Gives the receiver what has come since the last frame.</summary>
    void Hand(bool isWhole)
    {
        if (_inbox == null)
            return;
        try
        {
            if (!_inbox.Deliver())
                _notKept = "the receiver wanted no more";
            else if (isWhole)
                _inbox.End();
        }
        catch (Exception exception)
        {
            _notKept = exception.Message;
        }
        if (_notKept == "")
            return;
        _inbox = null;
        _ending.Cancel();
    }

    async Task<Answer> Exchange()
    {
        try
        {
            return FileOf(Address) is { } file ? await ReadFile(file) : await Ask();
        }
        catch (OperationCanceledException)
        {
            return Failed(_isCancelled ? WebFailure.Cancelled : WebFailure.TimedOut,
                _isCancelled ? "cancelled" : $"no answer within {Timeout} s");
        }
        catch (Exception fault)
        {
            return Failed(WebFailure.Unreachable, fault.Message);
        }

        Answer Failed(WebFailure failure, string error) => new(_status, [], [], failure, error);
    }

    async Task<Answer> Ask()
    {
        var inbox = _inbox; // it goes when nobody listens any more
        using var request = new HttpRequestMessage(_method, Address);
        if (_body != null)
        {
            request.Content = new ByteArrayContent(_body);
            request.Content.Headers.TryAddWithoutValidation("Content-Type", _contentType);
        }
        foreach (var (name, value) in _headers)
            if (!request.Headers.TryAddWithoutValidation(name, value))
                request.Content?.Headers.TryAddWithoutValidation(name, value);
        var kept = inbox?.Kept ?? (_path != null && _resumes && File.Exists(_path) ? new FileInfo(_path).Length : 0);
        if (kept > 0 || inbox != null)
        {
            request.Headers.Range = new RangeHeaderValue(kept, null);
            request.Headers.AcceptEncoding.ParseAdd("identity"); // parts of a packed answer don't fit together
        }

        using var response = await _client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, _ending.Token);
        _status = (int)response.StatusCode;
        var found = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var header in response.Headers.Concat(response.Content.Headers))
            found[header.Key] = string.Join(", ", header.Value);
        if (kept > 0 && response.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable
            && response.Content.Headers.ContentRange?.Length == kept)
        {
            inbox?.Open(continues: true, 0);
            return new Answer((int)HttpStatusCode.OK, [], found); // it was complete already
        }
        if (response.StatusCode != HttpStatusCode.PartialContent)
            kept = 0;
        else if (response.Content.Headers.ContentRange?.From is { } first && first != kept)
            throw new HttpRequestException($"asked for the part from {kept}, got the one from {first}");

        Interlocked.Exchange(ref _received, kept);
        if (response.Content.Headers.ContentLength is { } length)
            Interlocked.Exchange(ref _expected, kept + length);
        await using var from = await response.Content.ReadAsStreamAsync(_ending.Token);
        await using var into = !response.IsSuccessStatusCode ? new MemoryStream()
            : inbox != null ? inbox.Open(response.StatusCode == HttpStatusCode.PartialContent, response.Content.Headers.ContentLength ?? -1)
            : _path != null ? new FileStream(_path, kept > 0 ? FileMode.Append : FileMode.Create)
            : new MemoryStream();
        await Copy(from, into);
        var bytes = (into as MemoryStream)?.ToArray() ?? [];
        return response.IsSuccessStatusCode
            ? new Answer(_status, bytes, found)
            : new Answer(_status, bytes, found, WebFailure.Refused, $"{_status} {response.ReasonPhrase}");
    }

    async Task<Answer> ReadFile(string file)
    {
        await using var from = File.OpenRead(file);
        Interlocked.Exchange(ref _expected, from.Length);
        await using var into = _inbox != null
            ? _inbox.Open(continues: false, from.Length) : _path != null ? File.Create(_path) : new MemoryStream();
        if (_method != HttpMethod.Head)
            await Copy(from, into);
        return new Answer((int)HttpStatusCode.OK, (into as MemoryStream)?.ToArray() ?? [], []);
    }

    async Task Copy(Stream from, Stream into)
    {
        var piece = new byte[PieceLength];
        while (await from.ReadAsync(piece, _ending.Token) is var count and > 0)
        {
            await into.WriteAsync(piece.AsMemory(0, count), _ending.Token);
            Interlocked.Add(ref _received, count);
        }
    }

    /// <summary>"file://…" and plain paths.</summary>
    static string? FileOf(string address)
    {
        if (address.StartsWith("file://", StringComparison.OrdinalIgnoreCase))
            return new Uri(address).LocalPath;
        return address.Contains("://") ? null : address;
    }
}

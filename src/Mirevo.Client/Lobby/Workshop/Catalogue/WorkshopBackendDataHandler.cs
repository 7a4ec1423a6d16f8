/*
 * Asks the catalogue's web service for maps, tags and texts, and sends reports to it. A query goes
 * through Ask, which signs it, then Send, which reads the code and message around the data, then
 * Fetch, which checks the address and does the transfer. GetContent goes straight to Fetch, and
 * ReportMap enters at Send with a signed JSON body. Tell logs failures on the way, and the caller
 * hears of them only through a failed action, or through false for a report.
 */
using System.Globalization;
using System.Text.Json;

namespace Mirevo.Client.Lobby;

/// <summary>The catalogue as a web service. Lives from login to logout.</summary>
public class WorkshopBackendDataHandler : IWorkshopModel
{
    const int NonceLength = 12;
    const float TimeOut = 10;

    /// <summary>Failures go to the log of exceptions.</summary>
    public bool IsShowWorkshopLog;

    readonly string _nonce = WorkshopSignUtil.GenerateCheckCode(NonceLength);
    /// <summary>
    /// Only the latest text is held, so two faults that alternate are logged each time.
    /// </summary>
    string _lastFault = "";

    /// <summary>Read for each request, because a server that was away can have another address.</summary>
    static WorkshopPlatformData Service => GlobalConfig.Instance.WorkshopDataConfig.GetCurrentPlatformConfig();

    /// <summary>
    /// The ids are in the member "list" of the answer's data; the other queries read the data as a
    /// whole.
    /// </summary>
    public void GetWorkshopMainData(int size, Action<int[]> callback, Action? failed = null) =>
        Ask(Service.MainDataUrl, "list", callback, new() { ["size"] = Text(size) }, failed);

    public void QueryWorkshopLibraryData(int page, int size, SortWayType sortWay, string keyword, string playerId, int[] tagIds,
        Action<WorkshopPageInfo> callback, Action? failed = null) =>
        Ask(Service.MapLibraryUrl, "", callback, new()
        {
            ["size"] = Text(size), ["page"] = Text(page), ["sortWay"] = Text((int)sortWay), ["keyword"] = keyword,
            ["tagIds"] = string.Join(',', tagIds), ["playerId"] = playerId,
        }, failed);

    public void GetWorkshopDetailData(int id, Action<WorkshopMapDetailInfo> callback) =>
        Ask(Service.MapDetailUrl, "", callback, new() { ["id"] = Text(id) });

    public void GetWorkshopBaseData(int[] ids, Action<WorkshopMapBaseInfo[]> callback) =>
        Ask(Service.MapBasicUrl, "", callback, new() { ["ids"] = string.Join(',', ids) });

    public void GetLibraryFilterTagDatas(Action<List<WorkshopLibraryFilterTagData>> callback) =>
        Ask<FilterTags>(Service.DetailAndSubUrl, "", tags =>
        {
            // An answer that lacks one of the two lists ends here, without a callback or a log
            // entry.
            if (tags is { ModeTagList: { } modes, StrategyTagList: { } strategies })
                callback(WorkshopUtility.CreateWorkshopFilterTagPackData(modes, strategies));
        }, []);

    public void GetContent(string reqUrl, Action<string> callback) => Fetch(WebRequest.Get(reqUrl), text =>
    {
        // Missing and empty contents are dropped alike, so the caller's callback only gets a text
        // with something in it.
        if (WorkshopReply.ReadContent(text) is { Length: > 0 } content)
            callback(content);
    });

    public void ReportMap(int id, string selfPlayerId, string typeName, int type, string content, Action<bool> callback)
    {
        var form = Sign(new()
        {
            ["id"] = Text(id), ["playerId"] = selfPlayerId, ["type"] = Text(type), ["typeName"] = typeName, ["content"] = content,
        });
        var request = WebRequest.Post(Service.ReportMapUrl, JsonSerializer.Serialize(form));
        // True needs code 200 and data that parse as true. A refusal, absent data or any other
        // text gives false, and so does a failed transfer.
        Send(request,
            reply => callback(reply.IsDone && bool.TryParse(reply.Data?.ToString(), out var isTaken) && isTaken), () => callback(false));
    }

    /// <summary>
    /// Independent of the device's culture, because the same text is both signed and sent.
    /// </summary>
    static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Adds what every request has. The signature covers the plain texts, whatever an address makes of them.</summary>
    SortedDictionary<string, string> Sign(Dictionary<string, string> request)
    {
        var service = Service;
        // Ordinal order of the keys fixes the signed text. For the first page it is app_id, lang,
        // nonce, size, timestamp, version, joined as key=value with "&" between them.
        var all = new SortedDictionary<string, string>(request, StringComparer.Ordinal)
        {
            ["app_id"] = service.AppId, ["version"] = service.AppVersion, ["nonce"] = _nonce, ["timestamp"] = Text(WorkshopConfig.Time),
        };
        // The text to sign is built before this entry exists, so the signature doesn't cover
        // itself.
        all["sign"] = WorkshopSignUtil.GetPlatformSign(string.Join('&', all.Select(pair => $"{pair.Key}={pair.Value}")), service.Secret);
        return all;
    }

    /// <summary>
    /// Calls callback only for a successful answer whose part can be read as T; every other end
    /// calls failed once, if there is one.
    /// </summary>
    void Ask<T>(string address, string member, Action<T> callback, Dictionary<string, string> question, Action? failed = null)
        where T : class
    {
        // Added before Sign, so that the signature covers the language, too.
        question["lang"] = Localization.GetLanguageSimple(Localization.CurrentLanguageType);
        var request = WebRequest.Get(
            $"{address}?{string.Join('&', Sign(question).Select(pair => $"{pair.Key}={Uri.EscapeDataString(pair.Value)}"))}");
        Send(request, reply =>
        {
            string? fault = null;
            if (reply.IsDone && reply.Get<T>(member, out fault) is { } part)
            {
                callback(part);
                return;
            }
            // Null after a refusal, which Send has logged already, and for a part that is just
            // absent.
            if (fault != null)
                Tell(request, fault);
            failed?.Invoke();
        }, failed);
    }

    /// <summary>
    /// A refused answer still reaches callback, which has to check IsDone; failed is for requests
    /// that brought no answer.
    /// </summary>
    void Send(WebRequest request, Action<WorkshopReply> callback, Action? failed = null) => Fetch(request, text =>
    {
        var reply = WorkshopReply.Read(text);
        if (!reply.IsDone)
            Tell(request, $"{reply.Code} {reply.Message}");
        callback(reply);
    }, failed);

    void Fetch(WebRequest request, Action<string> callback, Action? failed = null)
    {
        // Addresses come from the catalogue, too. Others than these could read files of this device.
        if (!request.Address.StartsWith("http://", StringComparison.OrdinalIgnoreCase)
            && !request.Address.StartsWith("https://", StringComparison.OrdinalIgnoreCase))
        {
            Tell(request, "this is no web address");
            failed?.Invoke();
            return;
        }
        // Time limit and handler are set before Send, so that they are in place when the request
        // starts.
        request.Timeout = TimeOut;
        request.Done += _ =>
        {
            if (request.Failure == WebFailure.None)
                callback(request.Text);
            else
            {
                Tell(request, request.Error);
                failed?.Invoke();
            }
        };
        request.Send();
    }

    /// <summary>Without the query, which has what the player looks for.</summary>
    void Tell(WebRequest request, string fault)
    {
        var text = $"Player maps: {request.Address.Split('?')[0]} failed: {fault}";
        if (text == _lastFault) // it is asked again and again
            return;
        _lastFault = text;
        if (IsShowWorkshopLog)
            LogHandler.Instance.AddException(text);
        else if (request.Failure != WebFailure.None)
            Log.Warning(text); // the service may be back soon
        else
            Log.Error(text);
    }

    sealed record FilterTags(WorkshopFilterModeTagData[]? ModeTagList, WorkshopFilterStrategyTagData[]? StrategyTagList);
}

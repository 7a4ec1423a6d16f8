namespace Mirevo.LocalServer.Routing;

/// <summary>
/// Finds who answers a request, and sends the answer. Every request is answered: one that nobody handles, that comes too
/// early or that fails gets <see cref="RESULT.Fail"/>, because the client waits for its reply.
/// </summary>
/// <remarks>
/// The message tells which request it is. Where a request or its response has no message of its own, the handler takes
/// <see cref="Nothing"/>, and the request's id is given.
/// </remarks>
sealed class Router(GivenAnswers answers, Action<string> log)
{
    readonly Dictionary<CSMsgID, Route> _routes = [];
    readonly HashSet<CSMsgID> _unhandled = [];

    /// <summary>A player's request has succeeded, and the account is about to be stored.</summary>
    public event Action<Account>? Answering;

    /// <summary>For players who are logged in. What a successful request changes in the account is stored.</summary>
    public void On<TRequest, TResponse>(Func<Account, TRequest, TResponse, RESULT> handle, CSMsgID? id = null)
        where TRequest : class, IMessage, new()
        where TResponse : class, IMessage, new() =>
        OnLink<TRequest, TResponse>((link, request, response) =>
            link is { Role: LinkRole.Lobby, Account: { } account }
                ? account.Change(
                    () => answers.Once(account, link.Current, response,
                        () => Handle(account, () => handle(account, request, response))))
                : RESULT.Fail, id);

    /// <summary>For players in a match, on the link to it.</summary>
    public void OnSeat<TRequest, TResponse>(Func<BattleSeat, TRequest, TResponse, RESULT> handle, CSMsgID? id = null)
        where TRequest : class, IMessage, new()
        where TResponse : class, IMessage, new() =>
        OnLink<TRequest, TResponse>((link, request, response) =>
            link.Seat is { Plays: true } seat ? handle(seat, request, response) : RESULT.Fail, id);

    /// <summary>For players in a match and for those who watch it.</summary>
    public void OnAnySeat<TRequest, TResponse>(Func<BattleSeat, TRequest, TResponse, RESULT> handle, CSMsgID? id = null)
        where TRequest : class, IMessage, new()
        where TResponse : class, IMessage, new() =>
        OnLink<TRequest, TResponse>((link, request, response) =>
            link.Seat is { } seat ? handle(seat, request, response) : RESULT.Fail, id);

    /// <summary>For requests that need no login.</summary>
    public void OnLink<TRequest, TResponse>(Func<Link, TRequest, TResponse, RESULT> handle, CSMsgID? id = null)
        where TRequest : class, IMessage, new()
        where TResponse : class, IMessage, new()
    {
        var named = id ?? MsgField.RequestOf(typeof(TRequest));
        if (!_routes.TryAdd(named, new Route<TRequest, TResponse>(named, handle)))
            throw new ArgumentException($"Two answer {named}. If {typeof(TRequest).Name} is also another request's message, name that one's id.");
    }

    public void Answer(Link link, CSTcpMsg request)
    {
        var id = request.Head.MsgId;
        var response = new CSTcpMsg { Head = { MsgId = MsgField.ResponseId(id) }, Rsp = { Seq = request.Req.Seq } };
        link.Current = (request.Req, response.Rsp);
        response.Rsp.ErrCode = Run(link, request, response);
        if (id == CSMsgID.ReqReportHeadiconurl) // the one request without a response
            return;
        link.Send(response);
        link.Sent();
    }

    RESULT Handle(Account account, Func<RESULT> handle)
    {
        var result = handle();
        if (result == RESULT.Success)
            Answering?.Invoke(account);
        return result;
    }

    RESULT Run(Link link, CSTcpMsg request, CSTcpMsg response)
    {
        var id = request.Head.MsgId;
        if (!_routes.TryGetValue(id, out var route))
        {
            if (_unhandled.Add(id))
                log($"Nobody answers {id} yet.");
            return RESULT.Fail;
        }
        try
        {
            return route.Run(link, request, response);
        }
        catch (Exception error)
        {
            log($"{id} failed: {error}");
            return RESULT.Fail;
        }
    }
}

namespace Mirevo.LocalServer.Routing;

/// <summary>Takes the request's message out of its envelope, and puts the response's message into one.</summary>
abstract class Route
{
    public abstract RESULT Run(Link link, CSTcpMsg request, CSTcpMsg response);
}

sealed class Route<TRequest, TResponse> : Route
    where TRequest : class, IMessage, new()
    where TResponse : class, IMessage, new()
{
    readonly MsgField? _requestField;
    readonly MsgField? _responseField;
    readonly Func<Link, TRequest, TResponse, RESULT> _handle;

    public Route(CSMsgID id, Func<Link, TRequest, TResponse, RESULT> handle)
    {
        _handle = handle;
        _requestField = FieldOf(id, typeof(TRequest));
        _responseField = FieldOf(MsgField.ResponseId(id), typeof(TResponse));
    }

    public override RESULT Run(Link link, CSTcpMsg request, CSTcpMsg response)
    {
        var asked = _requestField == null ? new TRequest() : (TRequest?)_requestField.Get(request);
        if (asked == null || ListLength.Of(asked) > LinkLimits.ListLength)
            return RESULT.Fail;
        var answer = new TResponse();
        var result = _handle(link, asked, answer);
        if (result is RESULT.Success or RESULT.MultiPlayer) // the second one comes with what there is to choose from
            _responseField?.Set(response, answer);
        return result;
    }

    static MsgField? FieldOf(CSMsgID id, Type message)
    {
        var field = MsgField.Of(id);
        if ((field?.Message ?? typeof(Nothing)) == message)
            return field;
        var envelope = CSTcpMsg.TypeOf(id) == CSTcpMsgType.Request ? nameof(CSReqBody) : nameof(CSRspBody);
        throw new ArgumentException(
            field != null ? $"{id} carries {field.Message.Name}, not {message.Name}."
            : !Enum.IsDefined(id) ? $"{message.Name} has no id. Add one to {nameof(CSMsgID)}, with the number {id:D}."
            : $"{id} carries nothing. Add the field '{message.Name} {$"{id}"[3..]}' to {envelope}.");
    }
}

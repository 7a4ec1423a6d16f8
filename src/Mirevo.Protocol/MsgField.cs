using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Google.Protobuf;
using Msg;

namespace Mirevo.Protocol;

/// <summary>
/// The envelope field that carries the message of an id, so that nothing switches over 600 ids by hand. It is found when it is first
/// needed, by the name of the id: the schemas tell it too, but whoever reads them loads all types of all messages.
/// </summary>
public abstract class MsgField
{
    /// <summary>Ids whose field is not named like them; what is not listed differs only in case.</summary>
    static readonly Dictionary<string, string> _oddNames = new(StringComparer.OrdinalIgnoreCase)
    {
        ["IncreaseAdShowCount"] = "IncAdsShowCount",
        ["SetHitoryPvpShowPermission"] = "HistoryPvpShowPermission",
        ["ReqGetActRecord"] = "ReqActRecord",
        ["RspGetActRecord"] = "RspActRecord",
        ["RspActItemExch"] = "GetActivityAward",
        ["GetRelationstarCr"] = "RelationStarCR",
        ["CrRedpktSend"] = "SendCrRedPacket",
        ["CrRedpktRecv"] = "RecvCrRedPacket",
        ["ObservePrivilegeSet"] = "SetObservePrivilege",
        ["RejectObserve"] = "RejectJoinTeam",
        ["ReportVideoPlay"] = "VideoPlay",
        ["TournamentEnroll"] = "EnrollTournament",
        ["HistoryChatMsg"] = "HistoryChat",
        ["SetFriendInvisiable"] = "SetFriendInvisible",
        ["GetObserveTaskAward"] = "GetObserveAward",
        ["ThirdPvpInfo"] = "GetThirdPvpInfo",
        ["HaveThirdPvp"] = "HaveThirdPvpInfo",
        ["RspMarkChessSkinClicked"] = "ChessSkinClicked",
        ["ReportHeadiconurl"] = "HeadIconUrl",
        ["Recalledplayer"] = "RecalledPlaeyr",
        ["GuildSetRole"] = "GuildRole",
        ["GuildRecommendPlayer"] = "GuildRecommendPlayers",
        ["PelnoCommentAward"] = "GetPelnoCommentAward",
        ["SetMsgrPos"] = "SetMessengerPos",
        ["GdcommonbinData"] = "GDBinData",
        ["PlayerWait"] = "NtfWait",
        ["NtfPvpPlayerReady"] = "NtfPvpPlayerReady",
        ["NewPvpHistory"] = "PvpHistory",
        ["SwitchSysSet"] = "SwitchSet",
        ["SwitchPlayerSet"] = "SwitchSet",
        ["CrVvipLevel"] = "CrVVip",
        ["GmSysmessage"] = "GmSysMsg",
        ["CurrentTournaments"] = "CurrentTournament",
        ["EnrollBegin"] = "TournamentEnrollBegin",
        ["EnrollEnd"] = "TournamentEnrollEnd",
        ["RoundEnd"] = "TournamentRoundEnd",
        ["GuildMemberChange"] = "MemberChange",
        ["GuildNewLog"] = "NewGuildLog",
        ["GuildApplicantChange"] = "ApplicantChange",
        ["GuildInviteeChange"] = "InviteeChange",
        ["PelnoCommentAwardReset"] = "PelnoAwardReset",
        ["PvpUpdateMsgrPos"] = "PvpUpdateMessengerPos",
        ["HistoyChatMsg"] = "HistroyChatMsg",
        ["SystemGmTime"] = "GMTime",
        ["PlayerExpChanged"] = "ExpChanged",
    };

    static readonly ConcurrentDictionary<CSMsgID, MsgField?> _byId = [];

    static readonly Lazy<Dictionary<Type, CSMsgID>> _requests = new(() => Enum.GetValues<CSMsgID>()
        .Where(id => CSTcpMsg.TypeOf(id) == CSTcpMsgType.Request)
        .Select(id => (Id: id, Property: PropertyOf(id)))
        .Where(field => field.Property != null)
        .DistinctBy(field => field.Property!.PropertyType)
        .ToDictionary(field => field.Property!.PropertyType, field => field.Id));

    /// <summary>The one of the envelope.</summary>
    public required PropertyInfo Property { get; init; }

    /// <summary>Of what it carries; in a list, of each.</summary>
    public Type Message => MessageIn(Property);

    /// <summary>Null for an id whose packets carry no message of their own.</summary>
    public static MsgField? Of(CSMsgID id) => CSTcpMsg.TypeOf(id) == CSTcpMsgType.Invalid ? null // peers can send any number
        : _byId.GetOrAdd(id, static id => PropertyOf(id) is { } property ? Create(property) : null);

    public static MsgField Require(CSMsgID id) =>
        Of(id) ?? throw new ArgumentException($"{id} carries no message.", nameof(id));

    public static CSMsgID RequestOf(IMessage message) => RequestOf(message.GetType());

    /// <summary>The first request that carries such messages. One kind alone is shared by two.</summary>
    public static CSMsgID RequestOf(Type message) =>
        _requests.Value.TryGetValue(message, out var id) ? id : throw new ArgumentException(
            $"No request carries {message.Name}. Give the id, or add one to CSMsgID and a field of the same name to CSReqBody.");

    /// <summary>Response n + 1000 answers request n, but for one.</summary>
    public static CSMsgID ResponseId(CSMsgID request) =>
        request == CSMsgID.ReqGuildRejectInvite ? CSMsgID.RspGuildRejectInvite : request + 1000;

    /// <summary>Null if the server only agrees or refuses.</summary>
    public static MsgField? AnswerTo(CSMsgID request) => Of(ResponseId(request));

    public abstract IMessage? Get(CSTcpMsg msg);

    /// <summary>Where the envelope holds a list, adds to it.</summary>
    public abstract void Set(CSTcpMsg msg, IMessage message);

    static PropertyInfo? PropertyOf(CSMsgID id)
    {
        var (prefix, envelope) = CSTcpMsg.TypeOf(id) switch
        {
            CSTcpMsgType.Request => ("Req", typeof(CSReqBody)),
            CSTcpMsgType.Response => ("Rsp", typeof(CSRspBody)),
            CSTcpMsgType.Notify => ("Ntf", typeof(CSNtfBody)),
            _ => ("", null),
        };
        var whole = id.ToString();
        if (envelope == null || !whole.StartsWith(prefix, StringComparison.Ordinal))
            return null;
        var name = whole[prefix.Length..];
        name = _oddNames.GetValueOrDefault(whole) ?? _oddNames.GetValueOrDefault(name) ?? name;
        var property = envelope.GetProperty(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase);
        return property != null && MessageIn(property).IsAssignableTo(typeof(IMessage)) ? property : null;
    }

    static Type MessageIn(PropertyInfo property) =>
        property.PropertyType is { IsGenericType: true } list ? list.GetGenericArguments()[0] : property.PropertyType;

    static MsgField Create(PropertyInfo property) =>
        MessageIn(property) == property.PropertyType ? new SingleField { Property = property } : new ListField { Property = property };

    sealed class SingleField : MsgField
    {
        Access? _access;

        public override IMessage? Get(CSTcpMsg msg) => (_access ??= Access.To(Property)).Get(msg.MessageBody!);

        public override void Set(CSTcpMsg msg, IMessage message) => (_access ??= Access.To(Property)).Set(msg.MessageBody!, message);
    }

    /// <summary>Made for the first message: of the 600 kinds a player meets a few dozen, and each costs types of its own.</summary>
    abstract class Access
    {
        public static Access To(PropertyInfo property) =>
            (Access)Activator.CreateInstance(typeof(Access<,>).MakeGenericType(property.DeclaringType!, property.PropertyType), property)!;

        public abstract IMessage? Get(IMessage envelope);

        public abstract void Set(IMessage envelope, IMessage message);
    }

    sealed class Access<TEnvelope, TMessage>(PropertyInfo property) : Access
        where TEnvelope : class, IMessage
        where TMessage : class, IMessage
    {
        readonly Func<TEnvelope, TMessage?> _getter = property.GetMethod!.CreateDelegate<Func<TEnvelope, TMessage?>>();
        readonly Action<TEnvelope, TMessage> _setter = property.SetMethod!.CreateDelegate<Action<TEnvelope, TMessage>>();

        public override IMessage? Get(IMessage envelope) => _getter((TEnvelope)envelope);

        public override void Set(IMessage envelope, IMessage message) => _setter((TEnvelope)envelope, (TMessage)message);
    }

    sealed class ListField : MsgField
    {
        public override IMessage? Get(CSTcpMsg msg) => List(msg) is { Count: > 0 } list ? (IMessage?)list[0] : null;

        public override void Set(CSTcpMsg msg, IMessage message) => List(msg).Add(message);

        IList List(CSTcpMsg msg) => (IList)Property.GetValue(msg.MessageBody!)!;
    }
}

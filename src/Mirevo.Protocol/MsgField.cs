using System.Reflection;
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Msg;

namespace Mirevo.Protocol;

/// <summary>The envelope field that carries the message of an id, so that nothing switches over 600 ids by hand.</summary>
public abstract class MsgField
{
    /// <summary>Ids whose field is not named like them; what is not listed differs only in case and underscores.</summary>
    static readonly Dictionary<string, string> oddNames = new()
    {
        ["INCREASE_AD_SHOW_COUNT"] = "IncAdsShowCount",
        ["SET_HITORY_PVP_SHOW_PERMISSION"] = "HistoryPvpShowPermission",
        ["REQ_GET_ACT_RECORD"] = "ReqActRecord",
        ["RSP_GET_ACT_RECORD"] = "RspActRecord",
        ["RSP_ACT_ITEM_EXCH"] = "GetActivityAward",
        ["GET_RELATIONSTAR_CR"] = "RelationStarCR",
        ["CR_REDPKT_SEND"] = "SendCrRedPacket",
        ["CR_REDPKT_RECV"] = "RecvCrRedPacket",
        ["OBSERVE_PRIVILEGE_SET"] = "SetObservePrivilege",
        ["REJECT_OBSERVE"] = "RejectJoinTeam",
        ["REPORT_VIDEO_PLAY"] = "VideoPlay",
        ["TOURNAMENT_ENROLL"] = "EnrollTournament",
        ["HISTORY_CHAT_MSG"] = "HistoryChat",
        ["SET_FRIEND_INVISIABLE"] = "SetFriendInvisible",
        ["GET_OBSERVE_TASK_AWARD"] = "GetObserveAward",
        ["THIRD_PVP_INFO"] = "GetThirdPvpInfo",
        ["HAVE_THIRD_PVP"] = "HaveThirdPvpInfo",
        ["RSP_MARK_CHESS_SKIN_CLICKED"] = "ChessSkinClicked",
        ["REPORT_HEADICONURL"] = "HeadIconUrl",
        ["RECALLEDPLAYER"] = "RecalledPlaeyr",
        ["GUILD_SET_ROLE"] = "GuildRole",
        ["GUILD_RECOMMEND_PLAYER"] = "GuildRecommendPlayers",
        ["PELNO_COMMENT_AWARD"] = "GetPelnoCommentAward",
        ["SET_MSGR_POS"] = "SetMessengerPos",
        ["GDCOMMONBIN_DATA"] = "GDBinData",
        ["PLAYER_WAIT"] = "NtfWait",
        ["NTF_PVP_PLAYER_READY"] = "NtfPvpPlayerReady",
        ["NEW_PVP_HISTORY"] = "PvpHistory",
        ["SWITCH_SYS_SET"] = "SwitchSet",
        ["SWITCH_PLAYER_SET"] = "SwitchSet",
        ["CR_VVIP_LEVEL"] = "CrVVip",
        ["GM_SYSMESSAGE"] = "GmSysMsg",
        ["CURRENT_TOURNAMENTS"] = "CurrentTournament",
        ["ENROLL_BEGIN"] = "TournamentEnrollBegin",
        ["ENROLL_END"] = "TournamentEnrollEnd",
        ["ROUND_END"] = "TournamentRoundEnd",
        ["GUILD_MEMBER_CHANGE"] = "MemberChange",
        ["GUILD_NEW_LOG"] = "NewGuildLog",
        ["GUILD_APPLICANT_CHANGE"] = "ApplicantChange",
        ["GUILD_INVITEE_CHANGE"] = "InviteeChange",
        ["PELNO_COMMENT_AWARD_RESET"] = "PelnoAwardReset",
        ["PVP_UPDATE_MSGR_POS"] = "PvpUpdateMessengerPos",
        ["HISTOY_CHAT_MSG"] = "HistroyChatMsg",
        ["SYSTEM_GM_TIME"] = "GMTime",
        ["PLAYER_EXP_CHANGED"] = "ExpChanged",
    };

    static readonly Lazy<MsgField?[]> byId = new(FindAll);

    static readonly Lazy<Dictionary<MessageDescriptor, CSMsgID>> requests = new(() => byId.Value.Index()
        .Where(field => field.Item is { } item && item.Field.ContainingType == CSReqBody.Descriptor)
        .DistinctBy(field => field.Item!.Field.MessageType)
        .ToDictionary(field => field.Item!.Field.MessageType, field => (CSMsgID)field.Index));

    /// <summary>The field in its envelope's descriptor.</summary>
    public required FieldDescriptor Field { get; init; }

    /// <summary>Reads the schemas, for which the first question would have to wait.</summary>
    public static void Prepare() => _ = byId.Value;

    /// <summary>Null for an id whose packets carry no message of their own.</summary>
    public static MsgField? Of(CSMsgID id) => (uint)id < (uint)byId.Value.Length ? byId.Value[(int)id] : null;

    public static MsgField Require(CSMsgID id) =>
        Of(id) ?? throw new ArgumentException($"{id} carries no message.", nameof(id));

    /// <summary>The first request that carries the message. One alone is shared by two.</summary>
    public static CSMsgID RequestOf(IMessage message) =>
        requests.Value.TryGetValue(message.Descriptor, out var id)
            ? id : throw new ArgumentException($"{message.Descriptor.Name} is no request.", nameof(message));

    /// <summary>Response n + 1000 answers request n, but for one.</summary>
    public static CSMsgID ResponseId(CSMsgID request) =>
        request == CSMsgID.ReqGuildRejectInvite ? CSMsgID.RspGuildRejectInvite : request + 1000;

    /// <summary>Null if the server only agrees or refuses.</summary>
    public static MsgField? AnswerTo(CSMsgID request) => Of(ResponseId(request));

    public abstract IMessage? Get(CSTcpMsg msg);

    /// <summary>Where the envelope holds a list, adds to it.</summary>
    public abstract void Set(CSTcpMsg msg, IMessage message);

    static MsgField?[] FindAll()
    {
        var ids = CsprotocolReflection.Descriptor.EnumTypes[0].Values;
        var fields = new MsgField?[ids.Max(id => id.Number) + 1];
        IndexFields(CSReqBody.Descriptor, "REQ_");
        IndexFields(CSRspBody.Descriptor, "RSP_");
        IndexFields(CSNtfBody.Descriptor, "NTF_");
        return fields;

        void IndexFields(MessageDescriptor envelope, string prefix)
        {
            var byName = envelope.Fields.InFieldNumberOrder()
                .Where(field => field.FieldType == FieldType.Message)
                .ToDictionary(field => field.Name, StringComparer.OrdinalIgnoreCase);
            foreach (var id in ids.Where(id => id.Name.StartsWith(prefix, StringComparison.Ordinal)))
            {
                var name = id.Name[prefix.Length..];
                name = oddNames.GetValueOrDefault(id.Name) ?? oddNames.GetValueOrDefault(name) ?? name.Replace("_", "");
                if (byName.TryGetValue(name, out var field))
                    fields[id.Number] = Create(field);
            }
        }
    }

    static MsgField Create(FieldDescriptor field)
    {
        var envelope = field.ContainingType.ClrType;
        var message = field.MessageType.ClrType;
        if (field.IsRepeated)
            return new ListField { Field = field };

        var property = envelope.GetProperty(field.PropertyName)!;
        var type = typeof(SingleField<,>).MakeGenericType(envelope, message);
        var create = type.GetMethod(nameof(SingleField<CSReqBody, CSReqHeart>.For), BindingFlags.Static | BindingFlags.Public)!;
        return (MsgField)create.Invoke(null, [field, property])!;
    }

    sealed class SingleField<TEnvelope, TMessage> : MsgField
        where TEnvelope : class, IMessage
        where TMessage : class, IMessage
    {
        public required Func<TEnvelope, TMessage?> Getter { get; init; }
        public required Action<TEnvelope, TMessage> Setter { get; init; }

        public static MsgField For(FieldDescriptor field, PropertyInfo property) => new SingleField<TEnvelope, TMessage>
        {
            Field = field,
            Getter = property.GetMethod!.CreateDelegate<Func<TEnvelope, TMessage?>>(),
            Setter = property.SetMethod!.CreateDelegate<Action<TEnvelope, TMessage>>(),
        };

        public override IMessage? Get(CSTcpMsg msg) => Getter((TEnvelope)msg.MessageBody!);

        public override void Set(CSTcpMsg msg, IMessage message) => Setter((TEnvelope)msg.MessageBody!, (TMessage)message);
    }

    sealed class ListField : MsgField
    {
        public override IMessage? Get(CSTcpMsg msg) => List(msg) is { Count: > 0 } list ? (IMessage?)list[0] : null;

        public override void Set(CSTcpMsg msg, IMessage message) => List(msg).Add(message);

        System.Collections.IList List(CSTcpMsg msg) => (System.Collections.IList)Field.Accessor.GetValue(msg.MessageBody!);
    }
}

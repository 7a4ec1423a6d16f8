/*
 * Decides who shares a voice room and tells clients about each other. A client first asks for its
 * number and ticket, which opens its member in the relay; only then can it join rooms, since Enter
 * looks for that member. A member has at most one room for each kind: team, match and camp.
 * RoomFor works out the room from the current state of the account, both when a player enters and
 * when Tick checks whether the player still belongs there. Without voice no request is registered
 * and Tick does nothing.
 */
using Google.Protobuf.Collections;
using Mirevo.LocalServer.Voices;

namespace Mirevo.LocalServer.Features;

/// <summary>Lets players hear those of their team, their match and their side, and nobody else.</summary>
sealed class VoiceFeature(ServerOptions options, VoiceRelay relay, TeamList teams, AccountList accounts) : Feature
{
    /// <summary>Where clients can talk.</summary>
    const uint InMatches = 2, Everywhere = 3;

    /// <param name="camp">Null for all players of the match.</param>
    public static string RoomOf(BattleRoom match, uint? camp = null) => camp == null ? $"match{match.Id}" : $"match{match.Id}.{camp}";

    public override void Register(Router router)
    {
        if (!options.HasVoice)
            return;
        router.On<CSReqSarvikVoice, CSRspSarvikVoice>((account, _, response) =>
        {
            var member = relay.Open(account.Id);
            (response.AppId, response.AppKey, response.Region) = ($"{member.Number}", $"{member.Ticket:N}", relay.Address);
            return RESULT.Success;
        });
        router.On<CSReqJoinVoiceTeam, CSRspJoinVoiceTeam>((account, _, response) =>
            Enter(account, VoiceKind.Team, response.VoicePlayer, CSMsgID.NtfJoinVoiceTeam,
                static who =>
                    new CSNtfJoinVoiceTeam { Id = who.Id, VoiceId = who.VoiceId, VoiceMemId = who.VoiceMemId,
                        VoiceUserId = who.VoiceUserId }));
        router.OnSeat<CSReqJoinVoicePvp, CSRspJoinVoicePvp>((seat, _, response) =>
            Enter(seat.Account, VoiceKind.Match, response.VoicePlayer, CSMsgID.NtfJoinVoicePvp,
                static who =>
                    new CSNtfJoinVoicePvp { Id = who.Id, VoiceId = who.VoiceId, VoiceMemId = who.VoiceMemId,
                        VoiceUserId = who.VoiceUserId }));
        router.OnSeat<CSReqJoinVoiceCamp, CSRspJoinVoiceCamp>((seat, _, response) =>
            Enter(seat.Account, VoiceKind.Camp, response.VoicePlayer, CSMsgID.NtfJoinVoiceCamp,
                static who =>
                    new CSNtfJoinVoiceCamp { Id = who.Id, VoiceId = who.VoiceId, VoiceMemId = who.VoiceMemId,
                        VoiceUserId = who.VoiceUserId }));
    }

    public override void FillLogin(Account account, CSRspLogin login) => login.VoiceMark =
        !options.HasVoice ? 0 : options.HasVoiceInMatchesOnly ? InMatches : Everywhere;

    /// <summary>Whoever has left a team or a match isn't heard there any more.</summary>
    public override void Tick()
    {
        if (!options.HasVoice)
            return;
        // A member without an account, or whose account has neither a lobby nor a battle link, is
        // closed altogether. For the others only rooms that differ from what RoomFor gives now are
        // cleared: going from match 7 to match 8 ends "match7" but keeps an unchanged team room.
        // The new room isn't entered here; the client has to ask for it.
        foreach (var member in relay.Members)
            if (accounts.Find(member.Id) is not { } account || account is { Lobby: null, Battle: null })
                relay.Close(member);
            else
                foreach (var kind in Enum.GetValues<VoiceKind>())
                    if (member[kind] != null && member[kind] != RoomFor(account, kind))
                        member[kind] = null;
    }

    /// <summary>Tells both sides who is there.</summary>
    RESULT Enter(Account account, VoiceKind kind, RepeatedField<CSDTTeamVoicePlayer> others, CSMsgID news,
        Func<CSDTTeamVoicePlayer, IMessage> tell)
    {
        var members = relay.Members;
        // Both checks come before any change, so a join that fails leaves the member in its former
        // room.
        if (RoomFor(account, kind) is not { } room || members.Find(member => member.Id == account.Id) is not { } self)
            return RESULT.Fail;
        // Leaves out the player, who may join the same room again and then gets the same list
        // without an entry for itself.
        var present = members.FindAll(member => member != self && member[kind] == room);
        self[kind] = room;
        foreach (var other in present)
        {
            // The newcomer gets the others in its response, and each of them gets the newcomer as
            // a notification. One whose account isn't found is still listed.
            others.Add(Describe(other));
            accounts.Find(other.Id)?.Notify(news, tell(Describe(self)));
        }
        return RESULT.Success;

        CSDTTeamVoicePlayer Describe(VoiceMember member) =>
            new() { Id = member.Id, VoiceId = room, VoiceMemId = member.Number, VoiceUserId = $"{member.Number}" };
    }

    /// <summary>
    /// Null when there is no room to be in: no team, or no match that lists the player.
    /// </summary>
    string? RoomFor(Account account, VoiceKind kind)
    {
        if (kind == VoiceKind.Team)
            return teams.Of(account)?.VoiceId;
        var player = account.Room?.Players.FirstOrDefault(player => player.Id == account.Id);
        // In match 7 a player of camp 1 gets "match7.1" for the camp and "match7" for the match.
        // Camp 0 is a camp too and gives "match7.0"; only null means the whole match.
        return player == null ? null : RoomOf(account.Room!, kind == VoiceKind.Camp ? player.Camp : null);
    }
}

using Google.Protobuf.Collections;

namespace Mirevo.Client.Social;

/// <summary>The rooms, and who is in them.</summary>
public partial class VoiceManager
{
    /// <summary>Numbers that the host uses for the ends of a way into a room and out of it.</summary>
    const int Joined = 1, Left = 6;

    /// <summary>How often the server is asked for the voice chat, and the seconds between.</summary>
    const int Attempts = 5, Pause = 2;

    readonly NVoiceRoom _team, _all, _camp;
    readonly HashSet<string> _forbidden = [];

    /// <summary>Numbers of those who speak.</summary>
    readonly HashSet<uint> _speaking = [];
    bool _isOpen, _isOpening, _hasRoomForAll;

    /// <summary>Ids of those who play on the player's side of the match. Null for who only watches, and outside matches.</summary>
    IReadOnlyList<string>? _side;

    public VoiceManager()
    {
        _team = new(NVoiceRoomType.Team,
            () => Hall.Ask(new CSReqJoinVoiceTeam(), (CSRspJoinVoiceTeam room) => Welcome(room.VoicePlayer), quiet: true));
        _all = new(NVoiceRoomType.All, () => BattleConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqJoinVoicePvp, new CSReqJoinVoicePvp()),
            msg => Welcome(msg?.Rsp.JoinVoicePvp?.VoicePlayer)));
        _camp = new(NVoiceRoomType.Camp, () => BattleConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqJoinVoiceCamp, new CSReqJoinVoiceCamp()),
            msg => Welcome(msg?.Rsp.JoinVoiceCamp?.VoicePlayer)));
    }

    NVoiceRoom[] Rooms => [_team, _all, _camp];

    /// <summary>The way into the voice chat was opened for the login before. A match goes on.</summary>
    void IPlayerData.Login(CSRspLogin reply)
    {
        _isOpen = false;
        foreach (var room in Rooms)
            room.IsJoined = false;
        Open();
    }

    void IPlayerData.Logout()
    {
        foreach (var room in Rooms)
            room.Clear();
        _forbidden.Clear();
        _speaking.Clear();
        if (_isOpen)
            HostApi.Do(HostCalls.voiceClose);
        (_isOpen, MicChoose) = (false, MicrophoneChoose.MicOff);
    }

    /// <summary>Joins the voice room of the player's team.</summary>
    /// <param name="reason">For the log.</param>
    public void InitNVoice4Team(string reason) => Join(_team, OnlineState.Team?.VoiceId ?? "", reason);

    /// <summary>Joins the voice rooms of the match and of the own side, and that of the team if it can only be used now.</summary>
    /// <param name="side">Ids of those who play on the player's side; null for who only watches.</param>
    public void InitNVoice4Battle(string campVoiceId, string pvpVoiceId, IReadOnlyList<string>? side = null)
    {
        (_side, _hasRoomForAll) = (side, pvpVoiceId != "");
        EnableUINvoice(true); // when the connection was lost, the shop may have been in their place
        Join(_camp, campVoiceId, "match");
        InitNVoice4Team("match");
        Join(_all, pvpVoiceId, "match");
    }

    /// <summary>The team stays together, unless it can only talk in matches.</summary>
    public void QuitBattleRoom()
    {
        _side = null;
        EnableUINvoice(true); // the match may have ended with the shop in their place
        Quit(_all);
        Quit(_camp);
        if (SelfPlayerInfo.VoiceMark == SelfPlayerInfo.VoiceInMatches)
            Quit(_team);
        Adjust();
    }

    public void QuitTeamRoom()
    {
        Quit(_team);
        Adjust();
    }

    /// <param name="code">1 if a player has joined.</param>
    public void JoinRoomCompleteHandler(int code, string roomName, int memberID, string uidInfo)
    {
        if (code != Joined || Array.Find(Rooms, room => room.RoomName == roomName) is not { IsJoined: false } room)
            return;
        room.IsJoined = true;
        room.Ask();
        Adjust();
        if (room == _camp && CheckTeam4DiffCamp)
            UIPopupDialog.Open1(Localization.GetText("Common_Prompt"), Localization.GetText("NVoice_Tips_Team_DiffCamp"),
                Localization.GetText("Common_Ok"), null);
    }

    /// <param name="code">6 if a player has left.</param>
    public void QuitRoomCompleteHandler(int code, string roomName, int memberID, string userID)
    {
        if (code == Left && Array.Find(Rooms, room => room.RoomName == roomName) is { IsJoined: false } room)
            room.Clear();
    }

    public void RemoveMemberFromTeam(string userId) => _team.Members.Remove(userId);

    /// <summary>Whether the player doesn't want to hear somebody.</summary>
    public bool GetNVoiceForbidState(string userId) => _forbidden.Contains(userId);

    /// <summary>For as long as the player stays logged in, also in rooms to come.</summary>
    public void SetGVocieForbidState(string userId, bool isMute)
    {
        if (isMute ? !_forbidden.Add(userId) : !_forbidden.Remove(userId))
            return;
        if (_isOpen && NumberOf(userId) is var number and not 0)
            HostApi.Do(HostCalls.voiceMute, number, isMute);
        Changed.Invoke();
    }

    public bool GetUserSpeakingState(string userId) => SelfPlayerInfo.VoiceMark != 0
        && (SelfPlayerInfo.IsSelf(userId)
            ? MicEnable && (!MicHold || IsHolding) : _speaking.Count > 0 && _speaking.Contains(NumberOf(userId)));

    /// <summary>Somebody begins to speak, or falls silent.</summary>
    public void NoteVoice(uint number, bool isSpeaking) => _ = isSpeaking ? _speaking.Add(number) : _speaking.Remove(number);

    void Join(NVoiceRoom room, string name, string reason)
    {
        if (name == "" || room.RoomName == name || !IsAllowed(room.Type))
            return;
        Log.Info($"Voice chat with {room.Type} ({reason})");
        room.Clear();
        room.RoomName = name;
        if (_isOpen)
            HostApi.Do(HostCalls.voiceJoin, (int)room.Type, name);
        else
            Open();
    }

    void Quit(NVoiceRoom room)
    {
        if (room.RoomName != "" && _isOpen)
            HostApi.Do(HostCalls.voiceQuit, (int)room.Type);
        room.Clear();
    }

    void Open(int attempts = Attempts)
    {
        if (_isOpen || _isOpening || attempts == 0 || !Array.Exists(Rooms, static room => room.RoomName != ""))
            return;
        _isOpening = true;
        Hall.Ask(new CSReqSarvikVoice(), (CSRspSarvikVoice service) =>
        {
            HostApi.Do(HostCalls.voiceOpen, service.Region, service.AppKey);
            _isOpen = true;
            ShowVolume();
            foreach (var room in Rooms)
                if (room.RoomName != "")
                    HostApi.Do(HostCalls.voiceJoin, (int)room.Type, room.RoomName);
        }, ended: answer =>
        {
            _isOpening = false;
            if (answer == null)
                Scheduler.Instance.AddSingleTask(() => Open(attempts - 1), Pause);
        }, quiet: true);
    }

    uint NumberOf(string userId)
    {
        foreach (var room in (ReadOnlySpan<NVoiceRoom>)[_team, _all, _camp])
            if (room.Members.TryGetValue(userId, out var number))
                return number;
        return 0;
    }

    void Welcome(RepeatedField<CSDTTeamVoicePlayer>? players)
    {
        foreach (var player in players ?? [])
            Add(player.VoiceId, player.Id, player.VoiceMemId);
    }

    void Add(string roomName, string userId, uint number)
    {
        if (number == 0 || Array.Find(Rooms, room => room.RoomName == roomName) is not { } room)
            return;
        room.Members[userId] = number;
        if (_isOpen && GetNVoiceForbidState(userId))
            HostApi.Do(HostCalls.voiceMute, number, true);
    }

    [CsTcpMsgCallback(CSMsgID.NtfJoinVoiceTeam)]
    void NTFNVoiceMemberID4Team(CSNtfJoinVoiceTeam player) => Add(player.VoiceId, player.Id, player.VoiceMemId);

    [CsTcpMsgCallback(CSMsgID.NtfJoinVoicePvp)]
    void NTFNVoiceMemberID4All(CSNtfJoinVoicePvp player) => Add(player.VoiceId, player.Id, player.VoiceMemId);

    [CsTcpMsgCallback(CSMsgID.NtfJoinVoiceCamp)]
    void NTFNVoiceMemberID4Camp(CSNtfJoinVoiceCamp player) => Add(player.VoiceId, player.Id, player.VoiceMemId);
}

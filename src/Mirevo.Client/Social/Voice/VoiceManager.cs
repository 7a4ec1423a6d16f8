namespace Mirevo.Client.Social;

/// <summary>Voice chat with the team, with the own side and with everybody in a match.</summary>
public partial class VoiceManager : Singleton<VoiceManager>, IPlayerData
{
    /// <summary>The player has chosen something, or came to another place.</summary>
    public readonly Signal Changed = new();

    public bool NVoiceEnable { get => GameSettings.Instance.NVoiceOn; set => GameSettings.Instance.NVoiceOn = value; }

    /// <summary>0 to 1.</summary>
    public float NVoiceVolume { set => GameSettings.Instance.NVoiceVolume = Math.Clamp(value, 0, 1); }

    public MicrophoneChoose MicChoose { get; private set; } = MicrophoneChoose.MicOff;

    public SpeakerChoose SpkChoose { get; private set; } = SpeakerChoose.SpeakerOff;

    public bool IsHolding { get; private set; }

    public bool MicHold => MicChoose > MicrophoneChoose.MicOff;

    public bool MicEnable => MicChoose != MicrophoneChoose.MicOff;

    public bool SpkEnable => SpkChoose != SpeakerChoose.SpeakerOff;

    /// <summary>Whether the server allows voice chat in teams.</summary>
    public bool EnableRoom4TeamByServer => SelfPlayerInfo.HasTeamVoice;

    /// <summary>Here is nobody who could hear the player.</summary>
    public bool DisableNVocieAPI =>
        SelfPlayerInfo.VoiceMark == 0 || !(IsUsable(NVoiceRoomType.Team) || IsUsable(NVoiceRoomType.All) || IsUsable(NVoiceRoomType.Camp));

    /// <summary>The buttons of the match give way to something else.</summary>
    public bool IsHidden { get; private set; }

    /// <summary>Somebody of the team plays on another side of the match, so the team hears less than before.</summary>
    public bool CheckTeam4DiffCamp => OnlineState.Team is { HasTeam: true } team
        && _side?.Any(player => !SelfPlayerInfo.IsSelf(player) && !team.IsInTeam(player)) == true;

    SpeakerChoose Widest => IsUsable(NVoiceRoomType.All) ? SpeakerChoose.SpeakerAll
        : IsUsable(NVoiceRoomType.Camp) && !IsUsable(NVoiceRoomType.Team) ? SpeakerChoose.SpeakerCamp : SpeakerChoose.SpeakerTeam;

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        Hear(BattleConnector.Instance.Network);
        var host = PlatformBridge.Instance;
        When(host.VoiceRoomEntered, (room, user) => JoinRoomCompleteHandler(Joined, room, 0, user));
        When(host.VoiceRoomLeft, (room, user) => QuitRoomCompleteHandler(Left, room, 0, user));
        When(host.VoiceHeard, NoteVoice);
        When(GameSettings.Instance.NVoiceChanged, TakeSettings);
        TakeSettings();
    }

    /// <summary>Hides the buttons of the match's voice chat while something else needs their room.</summary>
    public void EnableUINvoice(bool isShown)
    {
        IsHidden = !isShown;
        Changed.Invoke();
    }

    public bool IsUsable(NVoiceRoomType type) => IsAllowed(type) && type switch
    {
        NVoiceRoomType.Team => OnlineState.Team is { HasTeam: true },
        NVoiceRoomType.All => OnlineState.InMatch && _side != null && _hasRoomForAll,
        _ => OnlineState.InMatch && _side?.Count > 1,
    };

    public void ChangeRoomMicType(MicrophoneChoose choice)
    {
        (MicChoose, IsHolding) = (choice, false);
        Apply();
    }

    /// <summary>Who hears nobody isn't heard either.</summary>
    public void ChangeRoomSpkType(SpeakerChoose choice)
    {
        SpkChoose = choice;
        GameSettings.Instance.NVoiceOn = SpkEnable;
        MicChoose = (choice, MicChoose) switch
        {
            (SpeakerChoose.SpeakerOff, _) => MicrophoneChoose.MicOff,
            (_, MicrophoneChoose.MicOff) or (SpeakerChoose.SpeakerAll, _) => MicChoose,
            (SpeakerChoose.SpeakerTeam, _) => MicHold ? MicrophoneChoose.MicTeam_Hold : MicrophoneChoose.MicTeam,
            _ => MicHold ? MicrophoneChoose.MicCamp_Hold : MicrophoneChoose.MicCamp,
        };
        Apply();
    }

    /// <summary>The player speaks as long as the button is held.</summary>
    public void HoldMicrophone(bool isHeld)
    {
        if (IsHolding == isHeld)
            return;
        IsHolding = isHeld;
        if (MicHold)
            Apply();
    }

    /// <summary>The server offers either everything or only the own side.</summary>
    static bool IsAllowed(NVoiceRoomType type) =>
        SelfPlayerInfo.HasTeamVoice || SelfPlayerInfo.VoiceMark == 1 && type == NVoiceRoomType.Camp;

    void TakeSettings()
    {
        if (NVoiceEnable != SpkEnable)
            ChangeRoomSpkType(NVoiceEnable ? Widest : SpeakerChoose.SpeakerOff);
        if (_isOpen)
            ShowVolume();
    }

    /// <summary>Talks within the team go on at another place. Others are heard, but hear the player only when asked to.</summary>
    void Adjust()
    {
        var isTeam = IsUsable(NVoiceRoomType.Team);
        SpkChoose = !NVoiceEnable ? SpeakerChoose.SpeakerOff : isTeam ? SpeakerChoose.SpeakerTeam : Widest;
        if (!isTeam || !SpkEnable || MicChoose is not (MicrophoneChoose.MicTeam or MicrophoneChoose.MicTeam_Hold))
            MicChoose = MicrophoneChoose.MicOff;
        Apply();
    }

    /// <summary>All rooms at once, so that none stays open from a choice before.</summary>
    void Apply()
    {
        if (_isOpen)
        {
            HostApi.Do(HostCalls.voiceHear, SpkChoose switch
            {
                SpeakerChoose.SpeakerAll => BitsOf(_all, _team, _camp),
                SpeakerChoose.SpeakerTeam => BitsOf(_team, _camp),
                SpeakerChoose.SpeakerCamp => BitsOf(_camp),
                _ => 0,
            });
            var isHeard = HostApi.Flag(HostCalls.voiceTalk, MicHold && !IsHolding ? 0 : MicChoose switch
            {
                MicrophoneChoose.MicAll or MicrophoneChoose.MicAll_Hold => BitsOf(_all, _team, _camp),
                MicrophoneChoose.MicTeam or MicrophoneChoose.MicTeam_Hold => BitsOf(_team, _camp),
                MicrophoneChoose.MicCamp or MicrophoneChoose.MicCamp_Hold => BitsOf(_camp),
                _ => 0,
            });
            if (!isHeard)
            {
                MicChoose = MicrophoneChoose.MicOff;
                UIPopupTips.ShowLocalized("NVoice_NoMicrophone");
            }
        }
        Changed.Invoke();
    }

    static int BitsOf(params ReadOnlySpan<NVoiceRoom> rooms)
    {
        var bits = 0;
        foreach (var room in rooms)
            if (room.IsJoined)
                bits |= room.Bit;
        return bits;
    }

    static void ShowVolume() => HostApi.Do(HostCalls.voiceVolume, GameSettings.Instance.NVoiceVolume);
}

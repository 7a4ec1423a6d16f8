/*
 * Passes the player's choices to VoiceManager and draws what the manager then holds; the choices
 * themselves aren't stored here. ChooseMic and ChooseSpk write to the manager, and its Changed
 * signal leads to Refresh, which sets the icons and the choices on offer. HookUpdate decides
 * separately whether the whole control is shown, and closes open lists on a press outside.
 */
namespace Mirevo.Client.Social;

/// <summary>Microphone and loudspeaker of the voice chat, with the choice who hears the player and whom the player hears.</summary>
public class UINVoice : UILink
{
    public Node Content, animSpeaking, MicOff, SpeakerOff;
    public RectNode GroupsMic, GroupsSpeaker;
    public NVoiceButton BtnMic;

    /// <summary>In the order of <see cref="MicrophoneChoose"/> and <see cref="SpeakerChoose"/>.</summary>
    public Node[] MicChoices, SpeakerChoices;

    static VoiceManager Voice => VoiceManager.Instance;

    /// <summary>
    /// Without a team the comparison with null is false, so a player alone outside a match has no
    /// company.
    /// </summary>
    static bool HasCompany => OnlineState.InMatch || OnlineState.Team?.MemberIds.Count > 1;

    public void ChooseMic(int choice)
    {
        Voice.ChangeRoomMicType((MicrophoneChoose)choice);
        GroupsMic.SetActive(false);
        // Reads the choice back from the manager instead of using the argument, so the tip names
        // what is in force. Switching off is silent.
        Tell(Voice.MicChoose switch
        {
            MicrophoneChoose.MicOff => "",
            MicrophoneChoose.MicAll or MicrophoneChoose.MicAll_Hold => "NVoice_Tips_MicAll",
            MicrophoneChoose.MicTeam or MicrophoneChoose.MicTeam_Hold => "NVoice_Tips_MicTeam",
            _ => "NVoice_Tips_MicCamp",
        });
    }

    public void ChooseSpk(int choice)
    {
        Voice.ChangeRoomSpkType((SpeakerChoose)choice);
        GroupsSpeaker.SetActive(false);
        Tell(Voice.SpkChoose switch
        {
            SpeakerChoose.SpeakerOff => "NVoice_Tips_SpeakerOff",
            SpeakerChoose.SpeakerAll => "NVoice_Tips_MicAll",
            SpeakerChoose.SpeakerTeam => "NVoice_Tips_MicTeam",
            _ => "NVoice_Tips_MicCamp",
        });
    }

    /// <summary>With the button that has just talked, nothing is chosen.</summary>
    public void ToggleGroupMic()
    {
        if (Voice.MicHold && BtnMic.IsLongPress)
            return;
        // With the loudspeaker off only MicOff would be left to choose, so a tip takes the place
        // of the list.
        if (!Voice.SpkEnable)
            Tell("NVoice_Tips_SpeakerOff");
        else
            Toggle(GroupsMic, GroupsSpeaker);
    }

    /// <summary>Outside of matches there is only the team to hear.</summary>
    public void ToggleGroupsSpeaker()
    {
        if (OnlineState.InMatch)
            Toggle(GroupsSpeaker, GroupsMic);
        else
            ChooseSpk((int)(Voice.SpkEnable ? SpeakerChoose.SpeakerOff : SpeakerChoose.SpeakerTeam));
    }

    protected override void HookEnable()
    {
        Follow(Voice.Changed, Refresh);
        When(BtnMic.Held, Voice.HoldMicrophone);
    }

    /// <summary>
    /// Ends talking if the control is disabled during a press, without waiting for the release.
    /// </summary>
    protected override void HookDisable() => Voice.HoldMicrophone(false);

    protected override void HookUpdate()
    {
        var isShown = !Voice.DisableNVocieAPI && !Voice.IsHidden && HasCompany;
        // Runs on every update, so the node is only touched when its state has to change.
        if (isShown != Content.ActiveSelf)
            Content.SetActive(isShown);
        CloseFromOutside(GroupsMic);
        CloseFromOutside(GroupsSpeaker);
    }

    /// <summary>The buttons open and close the choices by themselves.</summary>
    void CloseFromOutside(RectNode choices)
    {
        if (choices.ActiveSelf && PressOutside.Of(choices, opener: RectNode))
            choices.SetActive(false);
    }

    static void Toggle(Node opened, Node closed)
    {
        opened.SetActive(!opened.ActiveSelf);
        closed.SetActive(false);
    }

    void Refresh()
    {
        var (all, team, camp) =
            (Voice.IsUsable(NVoiceRoomType.All), Voice.IsUsable(NVoiceRoomType.Team), Voice.IsUsable(NVoiceRoomType.Camp));
        // Indexed by MicrophoneChoose; its first four entries also fit SpeakerChoose. Off, at 3,
        // needs no room. More than seven microphone choices would run past the end.
        bool[] rooms = [all, team, camp, true, all, team, camp];
        // The remainder puts the Hold choices 4 to 6 on a par with 0 to 2. Nobody may talk to a
        // wider circle than they hear: with SpeakerTeam, 1, the choices 0 and 4 vanish, while 1,
        // 2, 3, 5 and 6 stay if their rooms are usable.
        for (var i = 0; i < MicChoices.Length; i++)
            MicChoices[i].SetActive(rooms[i] && i % 4 >= (int)Voice.SpkChoose);
        for (var i = 0; i < SpeakerChoices.Length; i++)
            SpeakerChoices[i].SetActive(rooms[i]);
        MicOff.SetActive(!Voice.MicEnable);
        SpeakerOff.SetActive(!Voice.SpkEnable);
        animSpeaking.SetActive(Voice.IsHolding);
    }

    static void Tell(string key)
    {
        if (key != "")
            UIPopupTips.ShowLocalized(key);
    }
}

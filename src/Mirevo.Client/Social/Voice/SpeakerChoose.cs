namespace Mirevo.Client.Social;

/// <summary>Whom the player hears.</summary>
public enum SpeakerChoose
{
    SpeakerAll = 0,
    SpeakerTeam = 1,
    SpeakerCamp = 2,
    SpeakerOff = 3,
}

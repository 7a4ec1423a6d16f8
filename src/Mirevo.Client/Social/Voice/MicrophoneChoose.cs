namespace Mirevo.Client.Social;

/// <summary>Who hears the player; with "Hold" only while the button is held.</summary>
public enum MicrophoneChoose
{
    MicAll = 0,
    MicTeam = 1,
    MicCamp = 2,
    MicOff = 3,
    MicAll_Hold = 4,
    MicTeam_Hold = 5,
    MicCamp_Hold = 6,
}

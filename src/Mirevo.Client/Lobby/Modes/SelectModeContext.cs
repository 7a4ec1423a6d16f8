namespace Mirevo.Client.Lobby;

/// <summary>What the mode is chosen for.</summary>
public class SelectModeContext
{
    /// <summary>The room that gets the mode; null when the player chooses what to play next.</summary>
    public TeamOPSetting? SettingData;
}

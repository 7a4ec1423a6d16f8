namespace Mirevo.Client.Config;

/// <summary>How heroes speak in a language.</summary>
public class RoleVoiceAppendConfig
{
    public LanguageType language;
    /// <summary>Appended to the names of sounds.</summary>
    public string App = "";
    /// <summary>The voice that is taken when the player has chosen none.</summary>
    public string DefVoiceKey = "";
}

namespace Mirevo.Client.Config;

/// <summary>Hero voices of one language.</summary>
public class RoleVoiceAppendConfig
{
    public LanguageType language;
    /// <summary>Appended to the names of sounds.</summary>
    public string App = "";
    /// <summary>Default voice if the player hasn't chosen one.</summary>
    public string DefVoiceKey = "";
}

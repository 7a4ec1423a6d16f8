namespace Mirevo.Client.Framework;

/// <summary>A language in which heroes speak.</summary>
[Authored]
public class RoleVoiceAuthCountry
{
    public string Key = "";

    /// <summary>Countries in which it may be chosen, with commas between them; empty for all.</summary>
    public string CountryCodes = "";

    /// <summary>Appended to the names of its sounds.</summary>
    public string App = "";
}

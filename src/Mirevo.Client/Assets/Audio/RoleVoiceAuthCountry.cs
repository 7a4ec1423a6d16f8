namespace Mirevo.Client.Assets;

/// <summary>A language of the heroes' voices.</summary>
[Authored]
public class RoleVoiceAuthCountry
{
    public string Key = "";

    /// <summary>Countries where it is available, separated by commas; empty for all.</summary>
    public string CountryCodes = "";

    /// <summary>Suffix of its sound files.</summary>
    public string App = "";
}

namespace Mirevo.Client.Config;

/// <summary>Languages, with the numbers used in saved settings.</summary>
public enum LanguageType
{
    Arabic = 1,
    /// <summary>Either of the two variants.</summary>
    Chinese = 6,
    English = 10,
    French = 14,
    German = 15,
    /// <summary>Used for Brazilian Portuguese.</summary>
    Icelandic = 19,
    Indonesian = 20,
    Italian = 21,
    Japanese = 22,
    Korean = 23,
    Portuguese = 28,
    Russian = 30,
    Spanish = 34,
    Thai = 36,
    Turkish = 37,
    Vietnamese = 39,
    ChineseSimplified = 40,
    ChineseTraditional = 41,
    Unknown = 42,
}

namespace Mirevo.Client.Config;

/// <summary>The numbers under which languages are stored.</summary>
public enum LanguageType
{
    Arabic = 1,
    /// <summary>Without telling which of the two.</summary>
    Chinese = 6,
    English = 10,
    French = 14,
    German = 15,
    /// <summary>The place of Brazilian Portuguese.</summary>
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

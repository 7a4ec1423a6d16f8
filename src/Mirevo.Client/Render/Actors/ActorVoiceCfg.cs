namespace Mirevo.Client.Render;

/// <summary>A voice line, and the languages in which it was recorded.</summary>
[Authored]
public class ActorVoiceCfg
{
    public string Audio = "";
    public int Weight = 1;
    public bool Support_zh = true;
    public bool Support_en = true;
    public bool Support_ja = true;
    public bool Support_kr = true;
    public bool Support_ar = true;

    /// <param name="app">Ending of the sound files in the language.</param>
    public bool CheckSupport(string? app) => app switch
    {
        null or "" => Support_zh,
        "eng" or "_eng" => Support_en,
        "ja" or "_ja" => Support_ja,
        "kr" or "_kr" => Support_kr,
        "ar" or "_ar" => Support_ar,
        _ => false,
    };
}

namespace Mirevo.Client.App;

/// <summary>Web pages linked from the login screen. Sites are settings; paths are the same in all editions.</summary>
static class LoginPages
{
    public static string TermsOfService => AppUtil.IsPelnoChannel
        ? GlobalConfig.Instance.GetURLConfig("PublisherTerms", "")
        : $"{Maker}/Index/gameContract{Suffix}.html";

    public static string PrivacyPolicy => $"{Maker}/Index/Privacy{Suffix}.html";

    /// <summary>The publishing platform's help page.</summary>
    public static string PlatformHelp =>
        GlobalConfig.Instance.GetURLConfig("PlatformHelp", "") + "/touch/scene_product.html?scene_id=kf6701";

    static string Maker => GlobalConfig.Instance.GetURLConfig("Maker", "");

    static string Suffix => Localization.CurrentLanguageType switch
    {
        LanguageType.Chinese or LanguageType.ChineseSimplified or LanguageType.ChineseTraditional => "",
        LanguageType.Japanese => "_japan",
        LanguageType.Korean => "_korea",
        _ => "_en",
    };
}

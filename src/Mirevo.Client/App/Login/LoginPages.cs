namespace Mirevo.Client.App;

/// <summary>Pages of the web that the login screen links to. The sites are settings; their paths are the same for all editions.</summary>
static class LoginPages
{
    public static string TermsOfService => AppUtil.IsPelnoChannel
        ? GlobalConfig.Instance.GetURLConfig("PublisherTerms", "")
        : $"{Maker}/Index/gameContract{Suffix}.html";

    public static string PrivacyPolicy => $"{Maker}/Index/Privacy{Suffix}.html";

    /// <summary>Help of the publishing platform.</summary>
    public static string PlatformHelp => GlobalConfig.Instance.GetURLConfig("PlatformHelp", "") + "/touch/scene_product.html?scene_id=kf6701";

    static string Maker => GlobalConfig.Instance.GetURLConfig("Maker", "");

    static string Suffix => Localization.CurrentLanguageType switch
    {
        LanguageType.Chinese or LanguageType.ChineseSimplified or LanguageType.ChineseTraditional => "",
        LanguageType.Japanese => "_japan",
        LanguageType.Korean => "_korea",
        _ => "_en",
    };
}

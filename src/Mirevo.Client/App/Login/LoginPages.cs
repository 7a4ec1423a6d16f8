namespace Mirevo.Client.App;

/// <summary>Web pages linked from the login screen. Sites are settings; paths are the same in all editions.</summary>
static class LoginPages
{
    public static string TermsOfService => AppUtil.IsPelnoChannel
        ? GlobalConfig.Instance.GetURLConfig("PublisherTerms", "")
        : $"{Maker}/Index/gameContract{Suffix}.html";

    public static string PrivacyPolicy => $"{Maker}/Index/Privacy{Suffix}.html";

    /// <summary>Opens the publishing platform's help page, or customer service where it has none.</summary>
    public static void OpenHelp()
    {
        if (OrskParam.IsOrskChannel && GlobalConfig.Instance.GetURLConfig("PlatformHelp", "") is { Length: > 0 } site)
            AppUtil.OpenUrl(PlatformBridge.Instance.GetKefuPath($"{site}/touch/scene_product.html?scene_id=kf6701"), 0);
        else
            PlatformBridge.Instance.ShowFAQ();
    }

    static string Maker => GlobalConfig.Instance.GetURLConfig("Maker", "");

    static string Suffix => Localization.CurrentLanguageType switch
    {
        LanguageType.Chinese or LanguageType.ChineseSimplified or LanguageType.ChineseTraditional => "",
        LanguageType.Japanese => "_japan",
        LanguageType.Korean => "_korea",
        _ => "_en",
    };
}

namespace Mirevo.Client.App;

/// <summary>A text that opens a web page.</summary>
public class UIUrlItem : UILink
{
    /// <summary>On this channel, the two agreements always open in the game instead of the browser.</summary>
    const string ContractChannel = "oppo";

    TextGraphic? _textURL;
    string _hyperUrl = "";

    public override void Initialize() => _textURL = Get("textURL")?.Get<TextGraphic>();

    /// <param name="urlAndlabel">Address and text, separated by "|".</param>
    public void InitUI(string? urlAndlabel)
    {
        DoInitIfDont();
        var parts = (urlAndlabel ?? "").Split('|');
        _hyperUrl = parts[0];
        var label = parts.Length > 1 ? parts[1] : "";
        if (_textURL != null)
            _textURL.Content = Localization.CurrentLanguageType == LanguageType.Arabic ? TextFixer.getInstance.GetArabicStr(label) : label;
    }

    public void OnClickHyper()
    {
        var hasPage = _hyperUrl.Contains("://"); // without a site of the publisher, only a path is left
        if ((HostFacts.DownloadChannel == ContractChannel || !hasPage) && ContractFile() is { } file)
            UIPopupLoginNotice.Show(new CSDTNotice { Title = _textURL!.Content, Content = ReadContract(file) });
        else
            AppUtil.OpenUrl(_hyperUrl, 0);
    }

    /// <summary>In the player's language; otherwise in English.</summary>
    static string ReadContract(string file) => ResUtility.ReadAssetText($"Config/restxt/{file}_{Localization.CurrentLanguage}.bin")
        ?? ResUtility.ReadAssetText($"Config/restxt/{file}.bin") ?? "";

    /// <summary>Null for all other pages.</summary>
    string? ContractFile() => _textURL?.Content switch
    {
        { } label when label == Localization.GetText("Region_TermsOfService") => "Contract",
        { } label when label == Localization.GetText("Region_TermsOfPrivacy") => "Privacy",
        _ => null,
    };
}

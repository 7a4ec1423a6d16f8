namespace Mirevo.Client.App;

/// <summary>A text that opens a web page.</summary>
public class UIUrlItem : UILink
{
    /// <summary>On this channel, the two agreements open in the game instead of the browser.</summary>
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
        if (HostFacts.DownloadChannel == ContractChannel && ContractFile() is { } file)
            UIPopupLoginNotice.Show([new CSDTNotice { Title = _textURL!.Content, Content = ResUtility.ReadAssetText(file) ?? "" }],
                bQuit: false, RESULT.Success);
        else
            AppUtil.OpenUrl(_hyperUrl, 0);
    }

    /// <summary>Null for all other pages.</summary>
    string? ContractFile() => _textURL?.Content switch
    {
        { } label when label == Localization.GetText("Region_TermsOfService") => "Config/restxt/Contract.bin",
        { } label when label == Localization.GetText("Region_TermsOfPrivacy") => "Config/restxt/Privacy.bin",
        _ => null,
    };
}

/*
 * Lists the supported languages and applies a choice at once, while the server and the host hear
 * of it later. OnInitialize notes the language in force, Choose switches it, and OnUninitialize
 * compares the two, so that trying several and ending on the first one sends nothing.
 */
namespace Mirevo.Client.App;

/// <summary>Changes the language. The server is told when the popup closes.</summary>
[ResourceConfig("UI/Templates/Hall/LanguageVoice/UIPopupChangeLanguage")]
[Until(Stay.Page)]
public class UIPopupChangeLanguage : UIPopupChoices<UIPopupChangeLanguage>
{
    List<(LanguageType Type, string Name)> _supLags = [];

    /// <summary>Language when the popup was opened.</summary>
    string _orgLag = "";

    protected override void OnInitialize()
    {
        _supLags = Localization.GetSupportLanguages();
        // Rows follow the order of _supLags, because Choose uses the row's index to look up the
        // language there.
        foreach (var (type, name) in _supLags)
            AddRow(name, type == Localization.CurrentLanguageType);
        RefreshContent();
        _orgLag = Localization.CurrentLanguage;
        When(BackKey.Pressed, Close);
    }

    protected override void OnUninitialize() => TellOthers();

    /// <summary>Also changes the heroes' voices if available in this language.</summary>
    protected override void Choose(int index)
    {
        var language = _supLags[index].Type;
        Localization.SetLanguage(language);
        // A language without an entry, or whose default voice isn't supported, leaves the current
        // voice alone.
        var voice = GlobalConfig.Instance.RoleVoiceApps.Find(config => config.language == language)?.DefVoiceKey;
        if (voice != null && AudioManager.HasInstance && AudioManager.Instance.AllSupportRoleVoices.Contains(voice))
            AudioManager.Instance.SetRoleVoiceKey(voice);
        if (!OrskParam.IsOrskChannel)
            SelfPlayerInfo.UpdateAIhelpInfo("", "");
    }

    void TellOthers()
    {
        if (Localization.CurrentLanguage == _orgLag)
            return;
        // Offline the server isn't asked, but the host is still told below.
        if (HallConnector.HasInstance && HallConnector.Instance.State == HallConnector.ConnectionState.Online)
            Hall.Ask(new CSReqChangeLanguage { Language = Localization.CurrentLanguage }, quiet: true);
        PlatformBridge.Instance.ChangeLanguageSubscribe();
    }
}

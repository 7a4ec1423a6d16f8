namespace Mirevo.Client.App;

/// <summary>Push messages, by topic.</summary>
public partial class PlatformBridge
{
    const string LanguageTopicKey = "__lag_subscribe__";

    /// <summary>Identifies this device. <see cref="SelfPlayerInfo"/> sends it to the server.</summary>
    public string FCMPushToken { get; private set; } = "";

    public void RegisterPushSubscribe(string topic) => HostApi.Do(HostCalls.registerPushSubscribe, topic);

    public void UnregisterPushSubscribe(string topic) => HostApi.Do(HostCalls.unregisterPushSubscribe, topic);

    /// <summary>Switches to messages in the current language.</summary>
    public void ChangeLanguageSubscribe()
    {
        var (old, language) = (Prefs.GetText(LanguageTopicKey), Localization.CurrentLanguage);
        if (old == language)
            return;
        if (old != "")
            UnregisterPushSubscribe(old);
        Prefs.SetText(LanguageTopicKey, language);
        Prefs.Save();
        RegisterPushSubscribe(language);
    }

    void OnFCMPushToken(string token)
    {
        if (token != "")
            FCMPushToken = token;
    }
}

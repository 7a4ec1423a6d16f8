/*
 * Opens both language popups as samples, keyed by class name.
 */
namespace Mirevo.Client.App;

sealed class LanguageSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupChangeLanguage)] = () => UIPopupChangeLanguage.Show(null),
        [nameof(UIPopupChangeRoleVoice)] = () =>
        {
            // Without an instance the voice popup would have no rows.
            AudioManager.CreateInstance();
            AudioManager.Instance.UpdateRoleVoice(["en", "cn"], "en");
            UIPopupChangeRoleVoice.Show(null);
        },
    };
}

/*
 * Offers a row for each voice that AudioManager supports and applies the chosen one at once. Row
 * index and list index are the same.
 */
namespace Mirevo.Client.App;

/// <summary>Changes the language of the heroes' voices.</summary>
[ResourceConfig("UI/Templates/Hall/LanguageVoice/UIPopupChangeRoleVoice")]
public class UIPopupChangeRoleVoice : UIPopupChoices<UIPopupChangeRoleVoice>
{
    List<string> _supRoleVoices = [];

    protected override void OnInitialize()
    {
        // Without AudioManager the list stays empty, so the loop below never touches the missing
        // instance.
        if (AudioManager.HasInstance)
            _supRoleVoices = AudioManager.Instance.AllSupportRoleVoices;
        foreach (var key in _supRoleVoices)
            AddRow(Localization.GetText("RoleVoice_" + key), key == AudioManager.Instance.CurRoleVoiceKey);
        RefreshContent();
    }

    protected override void Choose(int index) => AudioManager.Instance.SetRoleVoiceKey(_supRoleVoices[index]);
}

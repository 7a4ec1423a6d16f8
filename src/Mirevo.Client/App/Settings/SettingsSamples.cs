namespace Mirevo.Client.App;

sealed class SettingsSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UISettings)] = () => ShowSettings(AttachTab.UIHallAudioSet),
        [nameof(UISettings) + "-battle"] = () => ShowSettings(AttachTab.UIHallBattleSet),
        [nameof(UISettings) + "-comments"] = () => ShowSettings(AttachTab.UIHallChatBulletSet),
        [nameof(UISettings) + "-picture"] = () => ShowSettings(AttachTab.UIHallPictureSet),
        [nameof(UIViewCredits)] = () => UIViewCredits.OpenUI(),
        [nameof(UISettings) + "-phrases"] = () => ShowSettings(AttachTab.UIHallChatSet),
        [nameof(UISettings) + "-friends"] = () => ShowSettings(AttachTab.UIHallFrinedSet),
    };

    static void ShowSettings(uint page)
    {
        AudioManager.CreateInstance();
        AudioManager.Instance.UpdateRoleVoice(["en", "cn"], "en");
        UISettings.ShowUI(page);
    }
}

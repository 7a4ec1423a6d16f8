/*
 * Creates the battle panel at wake and whenever the debug settings change, provided that debug
 * mode is on, TagShowTips is set and no DebugPanel of any kind exists.
 */
namespace Mirevo.Client.Debug;

/// <summary>Brings the panel with debug mode.</summary>
[DebugTool]
sealed class BattleDebugPanelSwitch : Component
{
    protected override void HookWake()
    {
        When(DebugConfig.Changed, Refresh);
        Refresh();
    }

    static void Refresh()
    {
        if (DebugConfig.IsDebugMode && !DebugPanel.HasInstance && PlatformBridge.Instance.TagShowTips)
            BattleDebugPanel.CreateDebugPanel();
    }
}

/*
 * Shows a full-screen list of notice sources while its flag is set. A choice goes to DebugConfig
 * for this run and to Prefs to be kept, and closes the page.
 */
using ImGuiNET;

namespace Mirevo.Client.Debug;

/// <summary>Chooses where notices come from.</summary>
sealed class NoticePicker
{
    bool _isOpen;

    public void DrawButton() => _isOpen |= DebugGUI.Button($"Notices {DebugConfig.NoticeEnv}");

    public void Draw(DebugGUI overlay)
    {
        if (!_isOpen)
            return;
        PickList.Begin("Notices");
        if (ImGui.Button("Cancel"))
            _isOpen = false;
        ImGui.SameLine();
        if (ImGui.Button("Update the list"))
            overlay.StartRoutine(DebugConfig.DownloadNoticeList());
        ImGui.SameLine();
        if (ImGui.Button("Use the game's own"))
            Choose("");
        // The whole line is kept, name included, whereas ServerPicker cuts out the address.
        if (PickList.Draw(DebugConfig.NoticeList) is { } entry)
            Choose(entry);
        ImGui.End();
    }

    void Choose(string entry)
    {
        DebugConfig.NoticeEnv = entry;
        Prefs.SetText(DebugConfig.ManualNoticeEnvKey, entry);
        Prefs.Save();
        _isOpen = false;
    }
}

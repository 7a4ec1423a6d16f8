/*
 * Shows a full-screen page on which a server is picked from a list or typed, and the device id is
 * replaced. DrawButton opens it and loads the kept address; Draw then runs on each pass until a
 * choice or Cancel closes it. Both need an active LoginState, which DebugGUI checks, because
 * Choose uses its instance.
 */
using ImGuiNET;

namespace Mirevo.Client.Debug;

/// <summary>Sends the login to another server, under another device id.</summary>
sealed class ServerPicker
{
    const string ManualSvrlUrlKey = "DEBUG_MANUAL_SVR_URL", Lock = "DebugGUI_SelectSvrUrl";
    const float LockTime = .5f;
    const uint TextLength = 200;

    bool _isOpen;
    string _address = "";

    public void DrawButton(DebugGUI overlay)
    {
        if (!DebugGUI.Button($"Server {DebugConfig.ServerUrl}"))
            return;
        _isOpen = true;
        _address = Prefs.GetText(ManualSvrlUrlKey);
        if (DebugConfig.ServerList.Length == 0)
            overlay.StartRoutine(DebugConfig.DownloadServerList());
    }

    public void Draw(DebugGUI overlay)
    {
        if (!_isOpen)
            return;
        // Added again on each pass while the page is open; nothing here removes it, so its end is
        // left to LockTime.
        UIScreenLock.Add(Lock, LockTime, bShow: false);
        PickList.Begin("Server");
        if (ImGui.Button("Cancel"))
            _isOpen = false;
        ImGui.SameLine();
        if (ImGui.Button("Update the list"))
            overlay.StartRoutine(DebugConfig.DownloadServerList());
        ImGui.SameLine();
        if (ImGui.Button("Use the game's own"))
            Choose(null);
        DrawAddress();
        DrawDevice();
        // AddressOf takes what follows the last ']': "[A]b" gives "b", and a line without a
        // bracket is used whole.
        if (PickList.Draw(DebugConfig.ServerList) is { } entry)
            Choose(PickList.AddressOf(entry));
        ImGui.End();
    }

    void DrawAddress()
    {
        if (ImGui.Button("Use this one:"))
            Choose(_address);
        ImGui.SameLine();
        // Each edit is stored at once, but the login changes server only when the button above is
        // pressed.
        if (ImGui.InputText("##address", ref _address, TextLength))
            Keep(ManualSvrlUrlKey, _address);
    }

    static void DrawDevice()
    {
        var device = DebugConfig.DeviceId ?? Utility.DeviceUniqueId;
        if (!ImGui.InputText("Device id", ref device, TextLength))
            return;
        // An empty text or the device's own id counts as no override: null is set, and Keep then
        // deletes the stored key instead of writing to it.
        DebugConfig.DeviceId = device == "" || device == Utility.DeviceUniqueId ? null : device;
        Keep(DebugConfig.ManualDeviceIdKey, DebugConfig.DeviceId);
    }

    static void Keep(string key, string? text)
    {
        if (text == null)
            Prefs.Delete(key);
        else
            Prefs.SetText(key, text);
        Prefs.Save();
    }

    void Choose(string? address)
    {
        DebugConfig.SetServerUrl(address);
        LoginState.Instance.SetForceRegion(address);
        _isOpen = false;
    }
}

/*
 * Adds itself to the debug GUI through DebugGUI.ExtFunc whenever Enable is switched on, and leaves
 * it when Enable is switched off. While registered, ShowGUI draws either a small handle or the
 * whole menu, depending on Active, which the buttons of both flip. The testers draw the contents
 * of their own tabs, and the share row sends the directory of their pictures to a path kept in
 * Prefs.
 */
using ImGuiNET;

namespace Mirevo.Client.Debug;

/// <summary>The menu of the photographs, at the right edge. Four presses into the upper right corner of the login open it.</summary>
public static class TesterGUI
{
    const float MostWidth = 1000, Margin = 30;
    const ImGuiWindowFlags Fixed = ImGuiWindowFlags.NoMove | ImGuiWindowFlags.NoResize | ImGuiWindowFlags.NoSavedSettings
        | ImGuiWindowFlags.NoTitleBar;

    const string ShareKey = "DEBUG_SHARE";
    const uint PathLength = 300;

    /// <summary>
    /// Collected once when the type is first used. A tester without a MenuName gets no tab.
    /// </summary>
    static readonly Tester[] _guiTesters = [.. Tester.AllTesters.Where(static tester => !string.IsNullOrEmpty(tester.MenuName))];

    /// <summary>The menu can be opened.</summary>
    public static bool Enable
    {
        get;
        set
        {
            // An unchanged value must end here: otherwise a second true would add ShowGUI again,
            // and an open menu would be folded.
            if (field == value)
                return;
            field = value;
            if (value)
                DebugGUI.ExtFunc.Add(ShowGUI);
            else
                DebugGUI.ExtFunc.Remove(ShowGUI);
            // Switching on leaves the menu folded too, so at first just the handle appears.
            Active = false;
        }
    }

    /// <summary>The menu is open.</summary>
    public static bool Active { get; set; }

    static void ShowGUI()
    {
        if (Active)
            DrawMenu();
        else
            DrawHandle();
        // Works with the menu folded as well. The check for typing keeps an s in the share field
        // from taking a picture.
        if (Input.WasPressed(KeyCode.S) && !Input.IsTyping)
            Tester.Screenshot();
    }

    static void DrawHandle()
    {
        // The pivot (1, 0) ties the window's upper right corner to that of the screen, whatever
        // width the automatic size results in.
        ImGui.SetNextWindowPos(new Vector2(Screen.Width, 0), ImGuiCond.Always, new Vector2(1, 0));
        ImGui.Begin("photographs folded", Fixed | ImGuiWindowFlags.AlwaysAutoResize);
        if (ImGui.Button("<"))
            Active = true;
        ImGui.End();
    }

    static void DrawMenu()
    {
        // A screen 800 wide is filled from side to side; on one 1920 wide the menu begins at 920.
        var width = Math.Min(Screen.Width, MostWidth);
        ImGui.SetNextWindowPos(new Vector2(Screen.Width - width, 0));
        ImGui.SetNextWindowSize(new Vector2(width, Screen.Height - Margin));
        ImGui.Begin("photographs", Fixed);
        if (ImGui.Button("Test"))
            Tester.TestAll(null);
        ImGui.SameLine();
        if (ImGui.Button(">>>"))
            Active = false;
        ImGui.SameLine();
        ImGui.Text("Escape stops a test, S takes a large picture");
        DrawShare();
        if (ImGui.BeginTabBar("testers"))
        {
            foreach (var tester in _guiTesters)
                if (ImGui.BeginTabItem(tester.MenuName))
                {
                    ImGui.BeginChild("page");
                    tester.DrawMenu();
                    ImGui.EndChild();
                    ImGui.EndTabItem();
                }
            ImGui.EndTabBar();
        }
        ImGui.End();
    }

    static void DrawShare()
    {
        var share = Prefs.GetText(ShareKey);
        if (ImGui.InputText("##share", ref share, PathLength))
            Prefs.SetText(ShareKey, share);
        ImGui.SameLine();
        // If the upload returns null, the tip shows the share's path with a question mark instead.
        if (ImGui.Button("Copy all pictures there"))
            UIPopupTips.Show(UploadFile.UploadArtFile(Tester.AllTesters[0].DefaltSaveDirectory, share) ?? share + "?");
    }
}

/*
 * Lists lobby windows in a strip at the top of the screen, with a button for each page, and hands
 * the chosen one to FunctionSkip. The table drives everything: its names serve both as labels and
 * as the argument for opening, so they must be names that FunctionSkip accepts.
 */
using ImGuiNET;

namespace Mirevo.Client.Debug;

/// <summary>Opens the lobby's windows, each on any of its pages.</summary>
sealed class WindowJumps
{
    const string Lock = "DebugGUI_FuncSkip";
    const float LockTime = .5f, NameWidth = 220, Height = 470;

    /// <summary>
    /// A window without pages gets a single "Go" button and opens with null; otherwise the number
    /// on the button is the page passed on.
    /// </summary>
    static readonly (string Window, uint[] Pages)[] _windows =
    [
        ("UIHallBag", [34, 35, 99, 102, 101, 100]),
        ("UIHallMainPlayer", []),
        ("UIEmail", []),
        ("UIHallBattlePassport", [51, 52, 53, 54]),
        ("UIHallPicBook", [3, 4, 5, 6, 18, 88]),
        ("UIHallActivityFollow", []),
        ("UIHallSelectMode", []),
        ("UIHallActivity", [22, 23, 44, 45, 46, 41, 48, 49, 50, 56, 57, 58, 78, 81, 82, 83, 85]),
        ("UIHallCharge", []),
        ("UIHallSeason", []),
        ("UIHallMall", []),
        ("UIShareCommon", [65, 66, 67, 68, 69, 70, 71, 72, 73, 74, 75]),
        ("UIHallSpectator", [76, 77, 127]),
        ("UIHallSettlement", []),
    ];

    bool _isOpen;

    public void DrawButton()
    {
        if (DebugGUI.Button("Open a window"))
            _isOpen = !_isOpen;
    }

    public void Draw()
    {
        if (!_isOpen)
            return;
        UIScreenLock.Add(Lock, LockTime, bShow: false);
        ImGui.SetNextWindowPos(Vector2.Zero);
        ImGui.SetNextWindowSize(new Vector2(Screen.Width, Math.Min(Height, Screen.Height)));
        ImGui.Begin("Windows", ref _isOpen,
            ImGuiWindowFlags.NoMove | ImGuiWindowFlags.NoResize | ImGuiWindowFlags.NoCollapse | ImGuiWindowFlags.NoSavedSettings);
        foreach (var (window, pages) in _windows)
        {
            // Several rows have a button called "Go"; the window's name in the id keeps ImGui from
            // taking them for the same one.
            ImGui.PushID(window);
            ImGui.AlignTextToFramePadding();
            ImGui.Text(window);
            ImGui.SameLine(NameWidth);
            if (pages.Length == 0 && ImGui.Button("Go"))
                Open(window, null);
            foreach (var page in pages)
            {
                if (ImGui.Button($"{page}"))
                    Open(window, page);
                ImGui.SameLine();
            }
            // The last page button leaves the cursor on its line; without this the next window's
            // name would land behind it.
            if (pages.Length > 0)
                ImGui.NewLine();
            ImGui.PopID();
        }
        ImGui.End();
    }

    /// <summary>
    /// The loop in Draw goes on after this call, so the ImGui window is still ended properly in the
    /// same pass.
    /// </summary>
    void Open(string window, object? page)
    {
        _isOpen = false;
        FunctionSkip.OpenUI(window, page);
    }
}

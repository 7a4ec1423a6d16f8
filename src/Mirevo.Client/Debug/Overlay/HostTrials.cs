/*
 * Offers a small window with a hero viewer and rows of buttons that call sharing and the
 * microphone permission. DebugGUI draws the button that toggles the window, and calls Draw on each
 * pass in the lobby. The rows come from a static table of captions and actions, so a new trial
 * needs only an entry there.
 */
using System.Collections;
using ImGuiNET;

namespace Mirevo.Client.Debug;

/// <summary>Tries what the machine around the game does for it, and shows any hero by its id.</summary>
sealed class HostTrials
{
    const float NameWidth = 120;
    const uint IdLength = 15;

    static readonly string _permission = AppUtil.AndroidPermissions[(int)PermissionType.RECORD_AUDIO];

    static readonly (string Name, (string Caption, Action Press)[] Buttons)[] _rows =
    [
        ("Share", [("This screen", static () => Scheduler.Instance.StartRoutine(ShareScreen())), ("The last picture", ShareLast)]),
        ("Microphone",
            [("Ask for permission", AskPermission), ("Have permission?", TellPermission),
                ("Settings", static () => PlatformBridge.Instance.SetPermission())]),
    ];

    string _chessId = "";
    bool _isOpen;

    public void DrawButton()
    {
        if (!DebugGUI.Button("Try the host"))
            return;
        _isOpen = !_isOpen;
        // Only an empty field is filled, so an id typed earlier survives closing and reopening.
        if (_chessId == "")
            _chessId = $"{CfgDataMgr.Instance.GetChessData.Keys.FirstOrDefault()}";
    }

    public void Draw()
    {
        if (!_isOpen)
            return;
        ImGui.Begin("Host", ref _isOpen, ImGuiWindowFlags.AlwaysAutoResize | ImGuiWindowFlags.NoCollapse);
        DrawHero();
        foreach (var (name, buttons) in _rows)
        {
            ImGui.AlignTextToFramePadding();
            ImGui.Text(name);
            foreach (var (place, (caption, press)) in buttons.Index())
            {
                // The first button of a row starts at the fixed column; the 0 for later ones means
                // directly behind the previous button.
                ImGui.SameLine(place == 0 ? NameWidth : 0);
                if (!ImGui.Button(caption))
                    continue;
                // The rest of the window is still drawn in this pass; from the next one on, Draw
                // returns early.
                _isOpen = false;
                press();
            }
        }
        ImGui.End();
    }

    void DrawHero()
    {
        ImGui.AlignTextToFramePadding();
        ImGui.Text("Hero");
        ImGui.SameLine(NameWidth);
        ImGui.InputText("##hero", ref _chessId, IdLength);
        ImGui.SameLine();
        if (!ImGui.Button("Show"))
            return;
        // Text that is empty, negative or above 4294967295 fails to parse and gets the same answer
        // as an unknown id.
        if (uint.TryParse(_chessId, out var id) && ChessCardResManager.Instance.GetResByCardId(id, 1) is { } hero)
            UIHallPicBookHeroPanel.OpenUI(new ShowHeroCardItemData { CurCardRes = hero });
        else
            UIPopupTips.Show(Localization.GetText("Debug_NoHero", _chessId));
    }

    /// <summary>
    /// The using block spans both yields, so the tools stay away during the wait and the capture
    /// and return before the share window opens. The wait gives them time to vanish from the
    /// picture.
    /// </summary>
    static IEnumerator ShareScreen()
    {
        using (Tester.WithoutTools())
        {
            yield return Wait.RealSeconds(Tester.Vanishing);
            yield return ShareMgr.Instance.Capture();
        }
        ShareLast();
    }

    static void ShareLast() => UIShare.OpenUI(eShareCommonType.ScreenShoot, ShareMgr.Instance.CapturePath);

    static void AskPermission()
    {
        // Set before the request, so that an answer finds its receiver even if it comes at once.
        PlatformBridge.Instance.CallBackPermission = static answer => UIPopupTips.Show(answer);
        PlatformBridge.Instance.RequestPermissions(_permission);
    }

    static void TellPermission() => UIPopupTips.Show(PlatformBridge.Instance.HavePermission(_permission));
}

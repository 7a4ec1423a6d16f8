/*
 * Draws a status line with buttons at the lower edge of the screen while debug mode is on.
 * HookUpdate counts frames and rewrites the status text at intervals; Draw, registered with
 * DebugGui when the component is enabled, shows that text. The active state decides which tools
 * appear: servers and notices at login, window jumps and host trials in the lobby. Each of these
 * tools keeps its own open flag, so Draw can call it every time and a closed one returns at once.
 * During login HookUpdate also counts taps in a corner, which switch TesterGUI.
 */
using ImGuiNET;

namespace Mirevo.Client.Debug;

/// <summary>Says how the program runs, and leads developers to any server and window. Draws only in debug mode.</summary>
[DebugTool]
public class DebugGUI : Component
{
    /// <summary>Further debug windows, drawn while this one is.</summary>
    public static readonly Signal ExtFunc = new();

    const float UpdateInterval = 2;
    const long Megabyte = 1 << 20;

    /// <summary>A corner is a tenth of the screen in each direction. Who presses it so often wants the photographs.</summary>
    const int CornerShare = 10, TapsForTesters = 4;

    static readonly Vector4 _red = new(1, .45f, .4f, 1);

    readonly ServerPicker _servers = new();
    readonly NoticePicker _notices = new();
    readonly WindowJumps _windows = new();
    readonly HostTrials _host = new();

    double _lastInterval;
    int _frames, _cornerTaps;
    string _status = "";

    public void RefreshState() => Enabled = DebugConfig.IsDebugMode;

    protected override void HookWake()
    {
        When(DebugConfig.Changed, RefreshState);
        RefreshState();
    }

    /// <summary>
    /// Starts a fresh interval, so that time spent disabled doesn't pull down the first frame rate.
    /// </summary>
    protected override void HookEnable()
    {
        (_lastInterval, _frames) = (Time.Real, 0);
        DebugGui.Add(Draw);
        AtEnd(() => DebugGui.Remove(Draw));
    }

    protected override void HookUpdate()
    {
        if (LoginState.IsInstanceActive)
            CountTaps();
        _frames++;
        var elapsed = Time.Real - _lastInterval;
        if (elapsed < UpdateInterval)
            return;
        // At least UpdateInterval has passed here, so the divisor is never zero: 120 frames in 2
        // seconds give 60.
        _status = Describe(_frames / elapsed);
        (_lastInterval, _frames) = (Time.Real, 0);
    }

    static string Describe(double framesPerSecond)
    {
        var lobby = HallConnector.HasInstance ? HallConnector.Instance.Network : null;
        // The delay is that of the lobby connection in the lobby and of the battle connection
        // elsewhere; without a connection it shows as 0.
        var link = OnlineState.InLobby ? lobby : BattleConnector.HasInstance ? BattleConnector.Instance.Network : null;
        var server = lobby is { RealServerAddr: { Url.Length: > 0 } address } ? $"{address.Url}:{address.Port}" : DebugConfig.ServerUrl;
        var patch = MendexManager.Instance.PatchInfo is { Length: > 0 } version ? version : "No Patch";
        return $"Fps:{(int)framesPerSecond} Mem:{AppUtil.GetUsedMemory() / Megabyte} Managed:{GC.GetTotalMemory(false) / Megabyte} "
            + $"Delay:{(int)(link?.DelayMs ?? 0)} Svr:{server} Patch:{patch}{DescribeMatch()}";
    }

    static string DescribeMatch()
    {
        if (BattleWorld.instance == null || World.Default?.GetOrCreate<TrailColorTesterSystem>() is not { } effects)
            return "";
        effects.Update();
        return $" Effects:{effects.Count}";
    }

    /// <summary>
    /// Counts a touch only if it is the first in the list, has just begun, and lies in the last
    /// tenth of both axes: on a screen 1920 wide, X must be above 1728. The count has no time
    /// limit, and touches elsewhere don't reset it.
    /// </summary>
    void CountTaps()
    {
        if (Input.Touches is not [{ Phase: TouchPhase.Began } touch, ..]
            || (Screen.Width - touch.Position.X) * CornerShare >= Screen.Width
            || (Screen.Height - touch.Position.Y) * CornerShare >= Screen.Height)
            return;
        if (++_cornerTaps < TapsForTesters)
            return;
        _cornerTaps = 0;
        TesterGUI.Enable = !TesterGUI.Enable;
    }

    /// <summary>On the line at the lower edge.</summary>
    internal static bool Button(string caption)
    {
        var isPressed = ImGui.Button(caption);
        // Leaves the cursor behind the button, so the next button, or at the end the status text,
        // continues the same line.
        ImGui.SameLine();
        return isPressed;
    }

    void Draw()
    {
        ImGui.SetNextWindowPos(new Vector2(0, Screen.Height), ImGuiCond.Always, new Vector2(0, 1));
        ImGui.SetNextWindowBgAlpha(.85f);
        ImGui.Begin("status", ImGuiWindowFlags.NoDecoration | ImGuiWindowFlags.AlwaysAutoResize | ImGuiWindowFlags.NoSavedSettings);
        DrawButtons();
        ImGui.AlignTextToFramePadding();
        ImGui.TextColored(_red, _status);
        ImGui.End();
        if (LoginState.IsInstanceActive)
        {
            _servers.Draw(this);
            _notices.Draw(this);
        }
        else if (HallMainState.IsInstanceActive)
        {
            _windows.Draw();
            _host.Draw();
        }
        // Runs after the status window has ended, so a subscriber has to begin and end a window of
        // its own.
        ExtFunc.Invoke();
    }

    void DrawButtons()
    {
        if (LoginState.IsInstanceActive)
        {
            _servers.DrawButton(this);
            _notices.DrawButton();
            if (Button(UiMonitor.IsShown ? "Costs of a frame: ON" : "Costs of a frame: OFF"))
                UiMonitor.IsShown = !UiMonitor.IsShown;
            // The button comes first in the condition because it must be drawn even while the
            // monitor is the newest panel; only the opening is skipped then.
            if (Button("Resource updates") && DebugPanel.Instance is not ResUpdateMonitorTest)
                ResUpdateMonitorTest.Open();
        }
        else if (HallMainState.IsInstanceActive)
        {
            _windows.DrawButton();
            _host.DrawButton();
            if (UIGuidFirstMatch.HasInstance && Button("Close the guide to the first match"))
                UIGuidFirstMatch.DestroyInstance();
        }
        if (Button("Managed heap"))
            SwitchHeap();
    }

    void SwitchHeap()
    {
        if (Get<HeapWatcher>() is { } watcher)
            watcher.Destroy();
        else
            Node.Add<HeapWatcher>();
    }
}

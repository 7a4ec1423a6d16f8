/*
 * Counts frames and refreshes its labels once per updateInterval, so the numbers stay readable.
 * ShowOrHide switches the component together with its canvas, on waking and whenever DebugConfig
 * changes.
 */
namespace Mirevo.Client.Debug;

/// <summary>Frame rate, delay of the link and memory in a corner of the screen. Hides itself outside debug mode.</summary>
public class FPSManager : Component
{
    const long Megabyte = 1 << 20;

    public Canvas fpsCanvas;
    public Text fpsText, TxtNet, TxtNetDelay, TxtMem;

    /// <summary>Seconds.</summary>
    public float updateInterval = .5f;

    double _lastInterval;
    int _frames;

    static TcpNetwork? Link =>
        OnlineState.InLobby ? HallConnector.Instance.Network : OnlineState.InMatch ? BattleConnector.Instance.Network : null;

    protected override void HookWake()
    {
        When(DebugConfig.Changed, ShowOrHide);
        ShowOrHide();
        _lastInterval = Time.Real;
    }

    protected override void HookUpdate()
    {
        _frames++;
        var elapsed = Time.Real - _lastInterval;
        if (elapsed <= updateInterval)
            return;
        // An average over the time that really passed, cut to a whole number: 31 frames in 0.51 s
        // give 60.
        fpsText.Content = Utility.ToCachedString((int)(_frames / elapsed));
        (_lastInterval, _frames) = (Time.Real, 0);
        // Read once, so that both labels speak of the same link.
        var link = Link;
        TxtNet.Node.SetActive(link != null);
        // The link's delay, then the length of the last frame in brackets.
        TxtNetDelay.Content = link == null ? "" : $"{(int)link.DelayMs}({(int)(Time.UnscaledDelta * 1000)})Ms";
        TxtMem.Content = $"{GC.GetTotalMemory(false) / Megabyte}/{AppUtil.GetUsedMemory() / Megabyte}";
    }

    void ShowOrHide()
    {
        Enabled = DebugConfig.IsDebugMode && PlatformBridge.Instance.TagShowTips;
        fpsCanvas.Node.SetActive(Enabled);
    }
}

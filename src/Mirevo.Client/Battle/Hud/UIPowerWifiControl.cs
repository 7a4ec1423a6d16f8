/*
 * Keeps the battery and connection display current with two separate clocks. HookWake fetches the
 * network and sets the first view; from then on HookUpdate writes the delay about once a second,
 * while Look, repeated only in a running battle, polls the battery and the kind of connection.
 * Both share _isShowFreeFlow, which decides whether the text or the mobile data picture is
 * visible.
 */
namespace Mirevo.Client.Battle;

/// <summary>
/// The corner of the battle that shows the battery and the link to the server: its delay in milliseconds or, on mobile data, a picture.
/// </summary>
public class UIPowerWifiControl : Component
{
    const float LowPower = .2f;
    /// <summary>
    /// Upper limits, in milliseconds. 109 is still short, 110 medium, 200 long; 1000 is written out
    /// and 1001 becomes a question mark.
    /// </summary>
    const int GoodPing = 110, MediumPing = 200, LongestPing = 1000;

    public UIPowerStatus PowerStatus;
    [Optional] public UIWifiStatus? WifiStatus;
    public UIFreeFlowWifiState FreeFlowWifiStatus;
    public TextGraphic TxtPing;

    /// <summary>Colours for a short, medium and long delay.</summary>
    public Color[] PingColor = [Color.Green, Color.Yellow, Color.Red];

    TcpNetwork _network;
    bool _isShowFreeFlow;
    float _reFreshDelta;

    /// <summary>
    /// Updated by Look only, so it stays false until Look first runs and keeps its last value
    /// during the tutorial.
    /// </summary>
    public bool IsOnline { get; private set; }

    public void Init()
    {
        PowerStatus.Init();
        FreeFlowWifiStatus.Init();
        RefreshWifiStatus();
    }

    public void RefreshWifiStatus()
    {
        TxtPing.Node.SetActive(!_isShowFreeFlow);
        FreeFlowWifiStatus.Node.SetActive(_isShowFreeFlow);
    }

    protected override void HookWake()
    {
        WifiStatus?.Node.SetActive(false);
        TxtPing.Content = "";
        PowerStatus.Node.SetActive(Device.HasBattery);
        _network = BattleConnector.Instance.Network;
        Init();
        if (BattleState2.IsInstanceActive)
            CallRepeating(Look, .2f, .5f);
    }

    protected override void HookUpdate()
    {
        // Time is added only while the text is visible, as the first test cuts the second short.
        if (!TxtPing.Node.ActiveInTree || (_reFreshDelta += Time.Delta) < 1)
            return;
        _reFreshDelta = 0;
        // Without an active connection the largest int is passed, which ShowPing turns into a red
        // question mark.
        ShowPing(_network.State == NetworkState.Active ? _network.HeartbeatResTime : int.MaxValue);
    }

    /// <param name="ping">In milliseconds. More than a second counts as no connection.</param>
    public void ShowPing(int ping)
    {
        TxtPing.Content = ping > LongestPing ? "?" : $"{ping}ms";
        TxtPing.Color = PingColor[ping < GoodPing ? 0 : ping < MediumPing ? 1 : 2];
    }

    void Look()
    {
        var battery = Device.Battery;
        PowerStatus.SetPowerProgress(battery);
        PowerStatus.SetPowerState(battery <= LowPower);
        PowerStatus.SetIsCharging(Device.IsCharging);

        var isMobile = Retries.Device == Reachability.MobileData;
        // The nodes are switched only when the kind of connection changes, not on every poll.
        if (_isShowFreeFlow != isMobile)
        {
            _isShowFreeFlow = isMobile;
            RefreshWifiStatus();
        }
        if (GuideManager.IsGuide)
            return;
        // A measured delay is enough to count as online, even if the state isn't Active.
        IsOnline = _network.DelayMs > 0 || _network.State == NetworkState.Active;
        if (!_isShowFreeFlow)
            return;
        FreeFlowWifiStatus.SetOniline(IsOnline);
        FreeFlowWifiStatus.RefreshState(_network.DelayMs);
    }
}

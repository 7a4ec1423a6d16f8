namespace Mirevo.Client.Net;

/// <summary>
/// Decides when a connector tries again: after a short pause, and only a few times. A change of the network resets it. Times are
/// seconds of real time.
/// </summary>
public class Retries
{
    const int Most = 5;
    const double Pause = 2;
    const double NetworkCheck = 1;

    double _lastIrCheckTime;

    /// <summary>The device's network. Constant on a desktop, whose server may even run in this program.</summary>
    public static Reachability Device { get; internal set; } = Reachability.LocalNetwork;

    /// <summary>The network at the last check.</summary>
    public Reachability Network { get; set; }

    /// <summary>Attempts since the last success.</summary>
    public int Count { get; set; }

    /// <summary>When the last attempt began.</summary>
    public double LastTime { get; set; }

    /// <summary>Time to ask the player whether to continue.</summary>
    public bool IsExhausted => Count >= Most || Count > 0 && Network == Reachability.NotReachable;

    public bool IsDue => Time.Real - LastTime > Pause;

    public void Begin()
    {
        Count++;
        LastTime = Time.Real;
    }

    /// <summary>Checks once a second whether the device has changed networks.</summary>
    public bool NetworkChanged(out Reachability old)
    {
        old = Network;
        if (Time.Real - _lastIrCheckTime <= NetworkCheck)
            return false;
        _lastIrCheckTime = Time.Real;
        if (Device == Network)
            return false;
        Network = Device;
        Count = 0;
        return true;
    }
}

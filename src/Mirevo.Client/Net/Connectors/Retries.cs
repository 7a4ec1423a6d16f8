namespace Mirevo.Client.Net;

/// <summary>
/// When a connector tries again: soon, but not often, and not for ever. A change of the network clears the past. Times are
/// seconds of real time.
/// </summary>
public class Retries
{
    const int Most = 5;
    const double Pause = 2;
    const double NetworkCheck = 1;

    double _lastIrCheckTime;

    /// <summary>The network of the device. There is no other on a desktop, whose server may be in this very program.</summary>
    public static Reachability Device { get; internal set; } = Reachability.LocalNetwork;

    /// <summary>As last seen.</summary>
    public Reachability Network { get; set; }

    /// <summary>Attempts since the last success.</summary>
    public int Count { get; set; }

    /// <summary>When the last attempt began.</summary>
    public double LastTime { get; set; }

    /// <summary>Only the player can say whether to go on.</summary>
    public bool IsExhausted => Count >= Most || Count > 0 && Network == Reachability.NotReachable;

    public bool IsDue => Time.Real - LastTime > Pause;

    public void Begin()
    {
        Count++;
        LastTime = Time.Real;
    }

    /// <summary>Looks once a second whether the device has changed its network; true with the old one when it has.</summary>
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

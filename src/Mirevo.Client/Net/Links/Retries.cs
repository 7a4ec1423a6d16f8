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
    const double LongestPause = 60;

    static volatile int _moves;

    double _lastIrCheckTime;
    int _seenMoves = _moves;

    /// <summary>The device's network.</summary>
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

    /// <summary>For a server that asks to be left alone for a while: doubles with each attempt. Seconds.</summary>
    public double GrowingPause => Math.Min(LongestPause, Pause * Math.Pow(2, Math.Max(0, Count - 1)));

    /// <summary>The device got or lost a network, or changed over to another one of the same kind. Can be called from any thread.</summary>
    public static void NoteMove(Reachability now)
    {
        Device = now;
        Interlocked.Increment(ref _moves);
    }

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
        if (Device == Network && _moves == _seenMoves)
            return false;
        (Network, _seenMoves) = (Device, _moves);
        Count = 0;
        return true;
    }
}

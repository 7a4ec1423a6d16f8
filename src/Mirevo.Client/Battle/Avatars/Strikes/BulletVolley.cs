namespace Mirevo.Client.Battle;

/// <summary>Things from a pool that are thrown together, and given back together.</summary>
public sealed class BulletVolley
{
    readonly List<PoolResProcessor.PoolGameNode> _bullets = [];
    readonly List<ParabolaMoveConfig> _flights = [];

    public IReadOnlyList<ParabolaMoveConfig> Flights => _flights;

    /// <summary>Whether any of them still flies or lingers.</summary>
    public bool IsBusy => ParabolaMoveConfig.IsBusy(_flights);

    /// <returns>Null if there is none, or if it doesn't know how to fly. In that case it stays where it is.</returns>
    public ParabolaMoveConfig? Add(PoolResProcessor.PoolGameNode bullet, Node parent)
    {
        if (bullet.node is not { } node)
            return null;
        _bullets.Add(bullet);
        node.ResetTransfrom(parent);
        if (node.Get<ParabolaMoveConfig>() is { } flight)
        {
            _flights.Add(flight);
            return flight;
        }
        return null;
    }

    public void Release()
    {
        foreach (var flight in _flights)
            flight.StopMove();
        foreach (var bullet in _bullets)
            bullet.FreeSelf(true);
        _flights.Clear();
        _bullets.Clear();
    }
}

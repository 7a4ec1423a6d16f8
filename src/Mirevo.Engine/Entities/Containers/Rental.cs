using System.Diagnostics;

namespace Mirevo.Engine;

/// <summary>
/// Storage that containers rent. Their handles remember the turn of their rent, so a handle that is used
/// after its time is noticed instead of reaching somebody else's data. Each thread has its own stock.
/// </summary>
abstract class Rental
{
    [ThreadStatic] static List<(Rental Rental, int Turn)>? _ofFrame;
    [ThreadStatic] static Dictionary<Rental, string>? _persistent;

    public int Turn { get; protected set; } = 1;

    /// <summary>Ends all containers of this frame that nobody disposed.</summary>
    public static void EndFrame()
    {
        if (_ofFrame is not { Count: > 0 } rentals)
            return;
        foreach (var (rental, turn) in rentals)
            rental.Return(turn);
        rentals.Clear();
    }

    /// <summary>Names the places where persistent containers were made that nobody disposed.</summary>
    [Conditional("DEBUG")]
    public static void ReportPersistent()
    {
        if (_persistent is not { Count: > 0 } left)
            return;
        foreach (var place in left.Values.Distinct())
            Log.Warning($"A persistent container from {place} was never disposed.");
        left.Clear();
    }

    /// <summary>Without effect when that turn is over already.</summary>
    public abstract void Return(int turn);

    protected void Begin(Lifetime life, string file, int line)
    {
        if (life == Lifetime.Frame)
            (_ofFrame ??= []).Add((this, Turn));
        if (life == Lifetime.Persistent)
            Remember(file, line);
    }

    protected void End()
    {
        Turn++;
        Forget();
    }

    [Conditional("DEBUG")]
    void Remember(string file, int line) => (_persistent ??= [])[this] = $"{Path.GetFileName(file)}:{line}";

    [Conditional("DEBUG")]
    void Forget() => _persistent?.Remove(this);
}

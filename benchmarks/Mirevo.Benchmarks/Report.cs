namespace Mirevo.Benchmarks;

/// <summary>Prints figures beside their limits.</summary>
sealed class Report
{
    /// <summary>How a program ends whose figures aren't within their limits.</summary>
    public const int Beyond = 1;

    /// <summary><see cref="Beyond"/> as soon as a figure was beyond its limit, else 0.</summary>
    public int Broken { get; private set; }

    /// <param name="limit">The figure may reach it, not pass it.</param>
    public void Limit(string what, double figure, string unit, double limit)
    {
        var holds = figure <= limit;
        if (!holds)
            Broken = Beyond;
        Write(what, figure, unit, $"limit {limit:0.###}  {(holds ? "holds" : "BROKEN")}");
    }

    /// <summary>A figure to know, without a limit.</summary>
    public void Note(string what, double figure, string unit) => Write(what, figure, unit, "");

    static void Write(string what, double figure, string unit, string verdict)
        => Console.WriteLine($"  {what,-66} {figure,10:0.###} {unit,-6} {verdict}");
}

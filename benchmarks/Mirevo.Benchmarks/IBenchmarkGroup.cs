namespace Mirevo.Benchmarks;

/// <summary>Figures of one part of the program. Every class of this kind is found by itself.</summary>
interface IBenchmarkGroup
{
    /// <summary>One lower-case word for the command line.</summary>
    string Name { get; }

    void Run(Report report);
}

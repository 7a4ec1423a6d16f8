namespace Mirevo.Client.Economy;

/// <summary>A step in a tournament.</summary>
public interface ITournamentNode
{
    /// <summary>The node that shows it.</summary>
    Node NodeObj { get; }

    IReadOnlyCollection<Award> Awards { get; }
}

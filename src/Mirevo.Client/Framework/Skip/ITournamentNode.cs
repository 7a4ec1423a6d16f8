using Msg;

namespace Mirevo.Client.Framework;

/// <summary>A step on the way through a tournament.</summary>
public interface ITournamentNode
{
    /// <summary>What stands for it on the screen.</summary>
    Node NodeObj { get; }

    IReadOnlyCollection<Award> Awards { get; }
}

namespace Mirevo.LocalServer.Battles;

/// <summary>People who look for a match together, until it opens.</summary>
sealed class Search(IReadOnlyList<Account> people)
{
    public IReadOnlyList<Account> People => people;

    /// <summary>What waits for everybody to confirm; null before it is found.</summary>
    public FoundMatch? Found { get; set; }

    /// <summary>What comes next.</summary>
    public ITimer? Next { get; set; }
}

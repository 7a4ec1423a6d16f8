namespace Mirevo.LocalServer.Links;

/// <summary>
/// What players hear is true from then on. So what is said in one piece of the server's work leaves together, when everything that was
/// changed until then is on the disk.
/// </summary>
sealed class Promises(ServerThread thread, SaveWriter saves)
{
    readonly HashSet<Link> _speaking = [];

    /// <summary>Matches speak on threads of their own, and promise nothing.</summary>
    public void Hold(Link link)
    {
        if (thread.IsCurrent && _speaking.Add(link))
            link.Hold();
    }

    /// <summary>Ends the piece of work.</summary>
    public void Keep()
    {
        // No match stands still because somebody else buys something.
        Link[] free = saves.HasNews ? [] : [.. _speaking.Where(static link => link.Role == LinkRole.Battle)];
        Link[] bound = [.. _speaking.Except(free)];
        _speaking.Clear();
        Release(free);
        saves.Commit(() => Release(bound));
    }

    static void Release(Link[] links) => Array.ForEach(links, static link => link.Release());
}

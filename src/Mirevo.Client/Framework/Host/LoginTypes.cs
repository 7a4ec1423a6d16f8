/*
 * Splits the host's text into login ids per server and merged lists over all servers. Parse
 * handles the entries in order and Add updates the lists, so later entries can replace a server's
 * ids or More, while Default only grows.
 */
namespace Mirevo.Client.Framework;

/// <summary>
/// The login channels that the host offers, written as "server:id;id#more;more|server:…". Entries that are not of this form are logged
/// and left out.
/// </summary>
sealed class LoginTypes
{
    public Dictionary<string, List<int>> ByServer { get; } = [];

    public List<int> Default { get; } = [];

    public List<int>? More { get; private set; }

    public List<int> All { get; } = [];

    /// <summary>
    /// "1:10;11#12|2:11;13" gives server 1 the ids 10 and 11, server 2 the ids 11 and 13, More 12,
    /// Default 10, 11, 13 and All 12, 10, 11, 13.
    /// </summary>
    public static LoginTypes Parse(string text)
    {
        var types = new LoginTypes();
        var more = new List<int>();
        foreach (var entry in text.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = entry.Split(':');
            var ids = parts.Length < 2 ? [] : parts[1].Split('#', StringSplitOptions.RemoveEmptyEntries);
            if (ids.Length == 0)
                Log.Error($"The login type '{entry}' is not of the form server:ids and is left out.");
            else
                types.Add(parts[0], ids, more);
        }
        types.All.AddRange([.. more, .. types.Default]);
        return types;
    }

    void Add(string server, string[] ids, List<int> more)
    {
        if (ids.Length > 1)
        {
            // Replaces the list of an earlier entry; the local list collects them all. Parts that
            // aren't numbers become 0 here, whereas the normal ids below drop them.
            More = [.. ids[1].Split(';').Select(id => int.TryParse(id, out var number) ? number : 0)];
            // Except copies the list into a set before it yields anything, so the list can grow
            // meanwhile. It also drops repeated ids.
            more.AddRange(More.Except(more));
        }
        var logins = ids[0].Split(';', StringSplitOptions.RemoveEmptyEntries);
        // With "1:;#5" the server gets no entry, but 5 has already been taken into More.
        if (logins.Length == 0)
            return;
        ByServer[server] = [.. logins.Where(id => int.TryParse(id, out _)).Select(int.Parse)];
        Default.AddRange(ByServer[server].Except(Default));
    }
}

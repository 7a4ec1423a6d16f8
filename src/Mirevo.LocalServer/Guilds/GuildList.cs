namespace Mirevo.LocalServer.Guilds;

/// <summary>
/// The guilds of this server: at first those of the cast, later also those that people found. A player is in one at a time.
/// </summary>
sealed class GuildList(IStateStore saves, Action<string> log)
{
    const int MembersOfCast = 6;
    static readonly int[][] _tagsOfCast = [[2001, 2004, 2007], [2001, 2003, 2010], [2002, 2008], [2005, 2007, 2009]];

    readonly Book<GuildBook> _book = new(saves, "guilds", WithTheCast, book => book.Guilds.Count > 0, log);

    public IList<Guild> All => _book.Content.Guilds;

    public Guild? Find(string id) => All.FirstOrDefault(guild => guild.Id == id);

    public Guild? Of(string player) => All.FirstOrDefault(guild => guild.Find(player) != null);

    /// <summary>What others see of a player's guild; null without one.</summary>
    public PlayerGuildInfo? Describe(string player) => Of(player) is { } guild
        ? new() { ID = guild.Id, Name = guild.Info.Name, Sign = guild.Info.Sign, Role = guild.Find(player)!.Role }
        : null;

    /// <summary>With an id that no other guild has or had: invitations to that one must not lead here.</summary>
    public void Add(Guild guild)
    {
        _book.Content.LastId = Math.Max(_book.Content.LastId, All.Max(other => int.Parse(other.Id))) + 1;
        guild.Info.ID = _book.Content.LastId.ToString();
        All.Add(guild);
    }

    public void Store() => _book.Store();

    static GuildBook WithTheCast()
    {
        var (book, members) = (new GuildBook(), new Queue<CastMember>(CastList.All));
        foreach (var (name, notice, _) in CastList.Guilds)
        {
            var leader = members.Peek();
            var guild = new Guild
            {
                Info = new()
                {
                    ID = (10_001 + book.Guilds.Count).ToString(),
                    Name = name,
                    Notice = notice,
                    Sign = 1001 + book.Guilds.Count,
                    Tags = { _tagsOfCast[book.Guilds.Count] },
                    Country = leader.Country,
                    Province = leader.Province,
                    Level = 1 + book.Guilds.Count % 3,
                    RequirePermit = book.Guilds.Count % 2 == 1,
                },
                Extra = new(),
            };
            for (var i = 0; i < MembersOfCast; i++)
                guild.Add(members.Dequeue().Id, i == 1 ? GUILDROLETYPE.Vice : GUILDROLETYPE.Member);
            guild.Lead(guild.Extra.Members[0], leader.Name);
            book.Guilds.Add(guild);
        }
        return book;
    }
}

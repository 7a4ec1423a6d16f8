using System.Runtime.CompilerServices;

namespace Mirevo.BattleCore.Tests;

/// <summary>The project's own content, and matches to try things in.</summary>
static class Given
{
    static readonly Lazy<string> _source = new(() => File.ReadAllText(Path.Combine(Folder, "match.json")));
    static readonly Lazy<MatchContent> _content = new(() => MatchContent.FromSource(Source));

    /// <summary>Where the battle content lies.</summary>
    public static string Folder => Path.Combine(Root(), "content/battle");

    public static string Source => _source.Value;

    public static MatchContent Content => _content.Value;

    /// <summary>A match in its first build phase. The first seats are people; the others do nothing by themselves.</summary>
    public static MatchRules Match(
        string mode = "Normal001", int people = 1, int seed = 7, bool cheats = true, bool custom = false, string gamble = "")
    {
        var match = new MatchRules(Content, new MatchSetup
        {
            Rules = Content.Modes[mode],
            Seed = seed,
            Seats = Seats(people),
            CheatsOn = cheats,
            CustomRoom = custom,
            GambleScript = gamble,
        });
        match.NextPhase();
        return match;
    }

    public static Seat[] Seats(int people) =>
        [.. Enumerable.Range(0, 8).Select(i => new Seat { Uid = i < people ? $"u{i}" : "", Team = i / 2, Tokens = 1000, Ticket = 100 })];

    /// <summary>Puts a piece onto the player's bench and gives its handle.</summary>
    public static int Piece(this MatchRules match, int player, int id)
    {
        var before = match.State.Players[player].Bench.ToArray();
        Assert.True(match.Apply(player, Command.Cheat(CheatCode.AddPieceToBench, player, id)));
        return match.State.Players[player].Bench.Except(before).Single()!.Handle;
    }

    public static int Item(this MatchRules match, int player, int id)
    {
        Assert.True(match.Apply(player, Command.Cheat(CheatCode.AddItem, player, id)));
        return match.State.Players[player].Warehouse.Last(item => item.Id == id).Handle;
    }

    /// <summary>Goes on to the next time that a phase begins.</summary>
    public static void GoTo(this MatchRules match, RoundPhase phase)
    {
        do match.NextPhase();
        while (match.State.Phase != phase);
    }

    static string Root([CallerFilePath] string file = "")
    {
        var folder = Path.GetDirectoryName(file);
        while (!File.Exists(Path.Combine(folder!, "Mirevo.slnx")))
            folder = Path.GetDirectoryName(folder);
        return folder!;
    }
}

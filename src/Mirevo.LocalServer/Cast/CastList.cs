namespace Mirevo.LocalServer.Cast;

static class CastList
{
    /// <summary>By number.</summary>
    public static IReadOnlyList<CastMember> All { get; } = [.. Lines("Cast.txt").Select((line, index) => Read(line, (uint)index + 1))];

    /// <summary>Each with what it says about itself.</summary>
    public static (string Name, string Notice, string Chinese)[] Guilds { get; } =
        [.. Lines("Guilds.txt").Select(line => line.Split(": ", 3)).Select(parts => (parts[0], parts[1], parts[2]))];

    public static CastMember? Find(string id) => All.FirstOrDefault(member => member.Id == id);

    /// <summary>Some of them, none twice, the same for the same number.</summary>
    public static IEnumerable<CastMember> Pick(int count, int seed)
    {
        var members = All.ToArray();
        new Random(seed).Shuffle(members);
        return members.Take(count);
    }

    /// <summary>Name, country, province, level. Names of players have no blanks.</summary>
    static CastMember Read(string line, uint number) => line.Split(' ') is [var name, var country, var province, var level]
        ? new CastMember(number, name, country, uint.Parse(province), uint.Parse(level))
        : throw new FormatException($"The cast has a line that isn't \"name country province level\": {line}");

    internal static IEnumerable<string> Lines(string file)
    {
        using var reader = new StreamReader(typeof(CastList).Assembly.GetManifestResourceStream(file)!);
        while (reader.ReadLine() is { } line)
            yield return line;
    }
}

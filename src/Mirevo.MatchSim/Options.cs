using Mirevo.BattleCore;

namespace Mirevo.MatchSim;

/// <summary>What the command line asks for.</summary>
sealed class Options
{
    public const string Help = """
        Plays matches of computer players and prints how they went.
          --matches N   number of matches (1000)
          --seed N      seed of the first match (1)
          --plan NAME   what one seat does, while the others choose for themselves
          --grade NAME  how well that seat plays: gentle, normal or strong
          --fights      what items and synergies add to a fight
          --prices      whether heroes of one price win equally many fights
          --goals       everything that heroes, rivals and synergies are tuned for, with pass or fail; ten minutes or more
          --experts     how far somebody gets who plays really well
          --habits      one seat that does what thoughtful people do
          --handover    the computer takes over in the middle of a match
          --advice      finds line-ups that win; from 8000 matches on they replace those that the game recommends
          --newcomer    the first 30 matches of N new players of each kind, against the rivals that they get
          --mode NAME   match mode, as in the content file (Normal001)
          --content F   content file (content/battle/match.json)
          --heroes      a line per hero
          --items       a line per item
          --trace       one match, round by round
        """;

    public int Matches { get; private set; } = 1000;

    public int Seed { get; private set; } = 1;

    public string Plan { get; private set; } = "";

    public BotGrade Grade { get; private set; } = BotGrade.Normal;

    public string Mode { get; private set; } = "Normal001";

    public string Content { get; private set; } = Find("content/battle/match.json");

    public bool Newcomer { get; private set; }

    public bool Goals { get; private set; }

    public bool Experts { get; private set; }

    public bool Habits { get; private set; }

    public bool Handover { get; private set; }

    public bool Advice { get; private set; }

    public bool Fights { get; private set; }

    public bool Prices { get; private set; }

    public bool Heroes { get; private set; }

    public bool Items { get; private set; }

    public bool Trace { get; private set; }

    /// <returns>Null when the command line cannot be understood.</returns>
    public static Options? Parse(string[] arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                case "--advice": options.Advice = true; break;
                case "--handover": options.Handover = true; break;
                case "--fights": options.Fights = true; break;
                case "--prices": options.Prices = true; break;
                case "--goals": options.Goals = true; break;
                case "--experts": options.Experts = true; break;
                case "--habits": options.Habits = true; break;
                case "--newcomer": options.Newcomer = true; break;
                case "--heroes": options.Heroes = true; break;
                case "--items": options.Items = true; break;
                case "--trace": options.Trace = true; break;
                case "--matches" when Number(++i, out var matches): options.Matches = matches; break;
                case "--seed" when Number(++i, out var seed): options.Seed = seed; break;
                case "--plan" when i + 1 < arguments.Length: options.Plan = arguments[++i]; break;
                case "--grade" when i + 1 < arguments.Length && Enum.TryParse<BotGrade>(arguments[++i], ignoreCase: true, out var grade):
                    options.Grade = grade;
                    break;
                case "--mode" when i + 1 < arguments.Length: options.Mode = arguments[++i]; break;
                case "--content" when i + 1 < arguments.Length: options.Content = arguments[++i]; break;
                default: return null;
            }
        }
        return options;

        bool Number(int index, out int value)
        {
            value = 0;
            return index < arguments.Length && int.TryParse(arguments[index], out value);
        }
    }

    // The program may be started anywhere inside the project's folder.
    static string Find(string path)
    {
        for (var folder = new DirectoryInfo(Directory.GetCurrentDirectory()); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, path)))
                return Path.Combine(folder.FullName, path);
        return path;
    }
}

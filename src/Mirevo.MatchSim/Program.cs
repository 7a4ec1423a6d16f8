using Mirevo.BattleCore;
using Mirevo.MatchSim;

if (Options.Parse(args) is not { } options)
{
    Console.WriteLine(Options.Help);
    return 2;
}
if (!File.Exists(options.Content))
{
    Console.Error.WriteLine($"There is no content file at {options.Content}; name one with --content.");
    return 1;
}
var content = MatchContent.FromSource(File.ReadAllText(options.Content));
if (!content.Modes.TryGetValue(options.Mode, out var mode))
{
    Console.Error.WriteLine($"Unknown mode {options.Mode}; known are {string.Join(", ", content.Modes.Keys)}.");
    return 1;
}

if (options.Plan.Length > 0 && content.Plans.All(plan => plan.Name != options.Plan))
{
    Console.Error.WriteLine($"Unknown plan {options.Plan}; known are {string.Join(", ", content.Plans.Select(plan => plan.Name))}.");
    return 1;
}

if (options.Trace)
{
    Trace.Print(content, mode, options.Seed, options.Plan);
    return 0;
}

if (options.Advice)
{
    var tables = Path.GetFullPath("../tables", Path.GetDirectoryName(Path.GetFullPath(options.Content))!);
    return Advice.Write(content, mode, options.Matches, options.Seed, tables) ? 0 : 1;
}
if (options.Goals)
{
    // As many matches as it takes to tell.
    var isFine = new HeroTrials(content, mode, 300, options.Seed).Print();
    isFine &= new Report(PlayAll(1000), content, mode).PrintThirdTiers();
    isFine &= new ExpertMatches(content, mode, options.Seed).Print(400);
    return new Careers(content, options.Seed).Print(200) && isFine ? 0 : 1;
}
if (options.Newcomer)
    return new Careers(content, options.Seed).Print(options.Matches) ? 0 : 1;
if (options.Experts)
    return new ExpertMatches(content, mode, options.Seed).Print(options.Matches) ? 0 : 1;
if (options.Habits)
    return new ThoughtfulMatches(content, mode, options.Seed).Print(options.Matches) ? 0 : 1;
if (options.Handover)
    return new HandedOver(content, mode, options.Seed).Print(options.Matches) ? 0 : 1;
if (options.Prices)
    return new HeroTrials(content, mode, options.Matches, options.Seed).Print() ? 0 : 1;
if (options.Fights)
    return new FightTrials(content, mode, options.Matches, options.Seed).Print() ? 0 : 1;

var report = new Report(PlayAll(options.Matches), content, mode);
report.PrintMatches();
report.PrintPlans();
report.PrintSynergies();
if (options.Heroes)
    report.PrintHeroes();
if (options.Items)
    report.PrintItems();
return report.PrintVerdict(options.Grade) ? 0 : 1;

Tally PlayAll(int matches)
{
    var total = new Tally();
    Parallel.For(0, matches, () => new Tally(), (index, _, tally) =>
    {
        tally.Add(Game.Play(content, mode, options.Seed + index, options.Plan, options.Grade));
        return tally;
    }, tally =>
    {
        lock (total)
            total.Add(tally);
    });
    return total;
}

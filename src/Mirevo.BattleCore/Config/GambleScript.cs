using System.Globalization;
using System.Text.RegularExpressions;

namespace Mirevo.BattleCore;

/// <summary>The values of the gamble rules. Their script is a fixed list of calls, read line by line; nothing in it is executed.</summary>
public sealed partial class GambleScript
{
    readonly Dictionary<string, int[]> _calls = [];

    public GambleScript(string text)
    {
        var code = Comment().Replace(text, "");
        foreach (Match call in Call().Matches(code))
            _calls[call.Groups["name"].Value] = [.. Number().Matches(call.Groups["values"].Value).Select(number => Parse(number.Value))];
        FreeRefreshes = Rounds("SetFreeRefreshShopCount");
        PaidRefreshes = Rounds("SetPayRefreshShopCount");
    }

    /// <summary>False for a text that sets nothing: a match without gamble rules.</summary>
    public bool IsOn => _calls.Count > 0;

    public bool PaysRefreshes => Value("SetEnableRefreshShopWithMoney") != 0;

    public bool AllowsGoldRefresh => Value("SetFobblesEnableNormalShopRefresh", 1) != 0;

    public bool HidesBench => Value("SetEnableHideChessInBag") != 0;

    public bool TicketsToJackpot => Value("SetTicketShouldBeDistributed") != 0;

    /// <summary>Id of the item that serves as money.</summary>
    public int MoneyType => Value("SetMoneyType");

    public int RefreshCost => Math.Max(0, Value("SetRefreshShopMoneyCosts"));

    /// <summary>Factor on the price after each paid refresh.</summary>
    public int RefreshCostGrowth => Math.Max(1, Value("SetRefreshCostsMultRate", 1));

    /// <summary>Percent of the jackpot by rank.</summary>
    public int[] Shares => _calls.GetValueOrDefault("SetMoneyDistributeRule", []);

    /// <summary>Per round, from a round on.</summary>
    public Stages FreeRefreshes { get; }

    public Stages PaidRefreshes { get; }

    [GeneratedRegex("--.*")]
    private static partial Regex Comment();

    // A call's values are all numbers up to the next call, however its lists are written.
    [GeneratedRegex(@"\b(?<name>Set[A-Za-z]+)(?<values>.*?)(?=\bSet[A-Z]|$)", RegexOptions.Singleline)]
    private static partial Regex Call();

    [GeneratedRegex(@"-?\d+")]
    private static partial Regex Number();

    static int Parse(string number) =>
        int.TryParse(number, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new InvalidDataException($"The gamble rules hold the number {number}, which is too large.");

    int Value(string name, int absent = 0) => _calls.TryGetValue(name, out var values) && values.Length > 0 ? values[0] : absent;

    Stages Rounds(string name)
    {
        var pairs = _calls.GetValueOrDefault(name, []).Chunk(2).Where(pair => pair.Length == 2);
        return new Stages(pairs.Select(pair => (pair[0], pair[1])));
    }
}

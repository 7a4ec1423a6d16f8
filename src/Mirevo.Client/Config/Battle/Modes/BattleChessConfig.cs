namespace Mirevo.Client.Config;

/// <summary>The pieces of a mode.</summary>
public class BattleChessConfig
{
    /// <summary>One percent, as odds are written.</summary>
    public const int Percent = 1_000_000;

    /// <summary>Ids of the pieces in groups.</summary>
    public Dictionary<string, int[]> ChessList;

    public Dictionary<string, int[]> SpacialChessList;
    public Dictionary<string, int> SpacialChessMinRound;
    public int[] PandaChessList;

    /// <summary>How many items a piece can wear.</summary>
    public int ChessMaxEquipNums;

    /// <summary>Experience that leads to the next level, by level.</summary>
    public Dictionary<string, int> PlayerLevelUpExp;

    /// <summary>How likely each quality is in the shop, by level. In parts of a <see cref="Percent"/>.</summary>
    public Dictionary<string, Dictionary<string, int>> ChessPickChance = [];

    readonly List<int> _allChessList = [];

    /// <summary>Don't change it.</summary>
    public List<int> GetModeChessList()
    {
        if (_allChessList.Count == 0)
            _allChessList.AddRange(ChessList.Values.SelectMany(ids => ids));
        return _allChessList;
    }

    /// <param name="level">All if empty.</param>
    public List<int> GetSpacialChessList(string? level) =>
        string.IsNullOrEmpty(level)
            ? [.. SpacialChessList.Values.SelectMany(ids => ids)] : [.. SpacialChessList.GetValueOrDefault(level, [])];

    /// <summary>The highest level of a player.</summary>
    public int GetMaxLevel() => PlayerLevelUpExp.Count + 1;

    /// <summary>How likely each of the five qualities is.</summary>
    public int[] GetLvPickProb(int level)
    {
        var odds = new int[5];
        if (ChessPickChance.TryGetValue($"{level}", out var chances))
            for (var quality = 0; quality < odds.Length; quality++)
                odds[quality] = chances.GetValueOrDefault($"{quality}");
        return odds;
    }
}

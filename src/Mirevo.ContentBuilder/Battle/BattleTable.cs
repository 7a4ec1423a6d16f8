using System.Globalization;
using System.Text;
using Mirevo.BattleCore;
using Mirevo.Client.Config;

namespace Mirevo.ContentBuilder;

/// <summary>One of the tables that the game reads as lines with commas. The first line names the columns.</summary>
sealed class BattleTable(string name, params string[] columns)
{
    readonly StringBuilder _text = new(string.Join(',', columns) + "\n");

    public string Name => name;
    public string Text => _text.ToString();

    public void Add(params object[] cells)
    {
        if (cells.Length != columns.Length)
            throw new ArgumentException($"{name} has {columns.Length} columns, not {cells.Length}.");
        _text.Append(
            BattleConfigHelper.ConvertToCsvStr(Array.ConvertAll(cells, cell => Convert.ToString(cell, CultureInfo.InvariantCulture)!)))
                .Append('\n');
    }

    /// <summary>Which figure a piece is, with each number of stars.</summary>
    public static BattleTable OfFigures(MatchSource match)
    {
        var table = new BattleTable("ChessInfo_DT", "id", "ChessID", "Mesh");
        foreach (var row in match.Config.Rows.Where(row => row.Name[0] == '1'))
        {
            var piece = new PieceId(row.Id);
            table.Add(row.Id, piece.Card, piece.ModelKey);
        }
        return table;
    }

    /// <summary>Where the description of each skill, synergy tier and item is found.</summary>
    public static BattleTable OfDescriptions(MatchSource match)
    {
        var table = new BattleTable("SkillInfo", "id", "LanguageKey", "KeyInfo");
        foreach (var id in DescriptionWriter.IdsIn(match))
            table.Add(id, DescriptionWriter.KeyOf(id), "");
        return table;
    }

    /// <summary>No piece is known to suit an item better than others yet.</summary>
    public static BattleTable OfItems() => new("EquipmentProper", "EquipmentID", "ProperChessID");
}

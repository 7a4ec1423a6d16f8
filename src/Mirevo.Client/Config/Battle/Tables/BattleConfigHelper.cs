using System.Globalization;
using System.Reflection;

namespace Mirevo.Client.Config;

/// <summary>
/// Reads battle tables that are lines with commas. The first line names the fields of the columns. A cell with a comma stands in
/// double quotes.
/// </summary>
public static class BattleConfigHelper
{
    const string Folder = "Config/battleConfig/";

    public static readonly ExportConfig[] Configs =
    [
        new("ChessInfo_DT", "id", typeof(BattleChessInfoConfigManager), [typeof(ChessInfoData), typeof(ChessInfoManagedData)]),
        new("EffectInfo_DT", "id", typeof(BattleEffectInfoConfigManager), [typeof(EffectInfoData), typeof(EffectInfoManagedData)]),
        new("SkillInfo", "id", typeof(SkillLocalizationConfigManager),
            [typeof(SkillLocalizationData), typeof(SkillLocalizationManagedData)]),
        new("EquipmentProper", "EquipmentID", typeof(BattleEquipmentProper),
            [typeof(EquipmentProperData), typeof(EquipmentProperManagedData)]),
    ];

    /// <summary>A file and the table that it fills.</summary>
    /// <param name="DataTypes">What each line becomes: numbers, then texts.</param>
    public record ExportConfig(string FileName, string idName, Type tableType, Type[] DataTypes);

    /// <summary>The rows of all files, in the order of <see cref="Configs"/>.</summary>
    public static List<object[]>[] ReadBattleCSVConfigs() => Array.ConvertAll(Configs, config =>
    {
        var path = Folder + config.FileName + ".bin";
        var bytes = Utility.XorCrypt(ServerDataConfigMgr.Instance.GetTableConfigContent(path), Utility.ScramblerStep)
            ?? throw new FileNotFoundException($"The battle table {path} is missing. Install the game again.");
        return ConvertTableToObject(ReadCsv(bytes), config.DataTypes);
    });

    public static string[][] ReadCsv(byte[] bytes) => Array.ConvertAll(Utility.SafeReadAllLines(bytes), ConvertFromCsvLine);

    /// <summary>Empty if there is no such file.</summary>
    public static string[][] ReadCsv(string path) => Array.ConvertAll(Utility.SafeReadAllLines(path), ConvertFromCsvLine);

    /// <summary>Two quotes inside a cell stay two quotes.</summary>
    public static string[] ConvertFromCsvLine(string line)
    {
        var cells = new List<string>();
        var start = 0;
        var isQuoted = false;
        for (var i = 0; i <= line.Length; i++)
        {
            if (i < line.Length && line[i] == '"')
                isQuoted = !isQuoted;
            if (isQuoted || i < line.Length && line[i] != ',')
                continue;
            cells.Add(line[start..i] is ['"', .. var inner, _] ? inner : line[start..i]);
            start = i + 1;
        }
        return [.. cells];
    }

    /// <summary>Columns without a field are ignored, and empty cells leave their field as it is.</summary>
    public static List<object[]> ConvertTableToObject(string[][] table, Type[] types)
    {
        if (table.Length < 2)
            return [];
        var fields = Array.ConvertAll(types, type => Array.ConvertAll(table[0], name => name.Length > 0 ? type.GetField(name) : null));
        var rows = new List<object[]>(table.Length - 1);
        foreach (var line in table.AsSpan(1))
        {
            var row = Array.ConvertAll(types, type => Activator.CreateInstance(type)!);
            for (var i = 0; i < types.Length; i++)
                Fill(row[i], fields[i], line);
            rows.Add(row);
        }
        return rows;
    }

    /// <summary>What can't be read becomes 0.</summary>
    public static object? ConvertToType(string text, Type type)
    {
        var culture = CultureInfo.InvariantCulture;
        if (type == typeof(string))
            return text;
        if (type == typeof(int))
            return int.TryParse(text, culture, out var number) ? number : 0;
        if (type == typeof(ulong))
            return ulong.TryParse(text, culture, out var number) ? number : 0ul;
        if (type == typeof(float))
            return ToFloat(text);
        if (type == typeof(bool))
            return bool.TryParse(text, out var isTrue) && isTrue;
        if (type == typeof(Vector3))
            return ToVector(text);
        return type.IsEnum && Enum.TryParse(type, text, out var value) ? value : Activator.CreateInstance(type);
    }

    public static void WriteCsvDataTable(string[][] table, string path) =>
        Utility.SafeWriteAllLines(path, table.Select(ConvertToCsvStr));

    /// <summary>A line of these cells.</summary>
    public static string ConvertToCsvStr(string[] cells) => string.Join(',', Array.ConvertAll(cells, ConvertToCsvStr));

    public static string ConvertToCsvStr(string cell) => cell.AsSpan().ContainsAny(',', '"') ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;

    static void Fill(object target, FieldInfo?[] fields, string[] line)
    {
        for (var i = 0; i < Math.Min(fields.Length, line.Length); i++)
            if (fields[i] is { } field && line[i].Length > 0)
                field.SetValue(target, ConvertToType(line[i], field.FieldType));
    }

    static float ToFloat(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <param name="text">Such as "(X=1,Y=0.5,Z=0)".</param>
    static Vector3 ToVector(string text)
    {
        var parts = text.Trim('(', ')').Split(',');
        return new Vector3(ToFloat(parts[0][2..]), ToFloat(parts[1][2..]), ToFloat(parts[2][2..]));
    }
}

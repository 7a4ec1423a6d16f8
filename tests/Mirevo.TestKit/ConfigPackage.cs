using Google.Protobuf;
using Google.Protobuf.Reflection;
using Mirevo.BattleCore;
using Msg;

namespace Mirevo.TestKit;

/// <summary>The configuration as the game's package has it, made of its sources.</summary>
public static class ConfigPackage
{
    /// <summary>Returns the folder that was made inside the given one.</summary>
    public static string Write(string folder)
    {
        var config = Path.Combine(folder, "Config");
        WriteTables(Directory.CreateDirectory(Path.Combine(config, "resbin")).FullName);
        File.Copy(Path.Combine(Repository.Root, "content", "maps", "maps.json"), Path.Combine(Directory.CreateDirectory(Path.Combine(config, "maps")).FullName, "maps.json"));
        WriteBattles(Directory.CreateDirectory(Path.Combine(config, "battleConfig")).FullName);
        return config;
    }

    static void WriteTables(string target)
    {
        var tables = ResReflection.Descriptor.MessageTypes.ToLookup(type => type.Name, StringComparer.OrdinalIgnoreCase);
        foreach (var source in Directory.GetFiles(Path.Combine(Repository.Root, "content", "tables"), "*.json"))
        {
            var name = Path.GetFileNameWithoutExtension(source);
            var message = name.Replace("lvl", "level").Replace("cumulate", "cumulative").Replace("exch", "exchange").Replace("returnRwd", "ActReturnReward") // the only short names
                .Replace("actGroupBuy", "GroupPay").Replace("tournamentaward", "tournamentawards").Replace("tournamentgame", "tournamentgames");
            if ((tables[message].FirstOrDefault() ?? tables[message + "Info"].FirstOrDefault()) is not { } type)
                continue;
            var rows = File.ReadAllText(source).Trim();
            var isList = type.Fields.InFieldNumberOrder() is [{ IsRepeated: true }];
            var table = JsonParser.Default.Parse(isList ? $"{{\"{type.Fields[1].Name}\":[{AllOf(rows, type.Fields[1].MessageType)}]}}" : rows.Trim('[', ']'), type);
            File.WriteAllBytes(Path.Combine(target, name + ".bin"), table.ToByteArray());
        }
    }

    static string AllOf(string rows, MessageDescriptor type) =>
        string.Join(',', rows.Split('\n').Where(line => line is not ("[" or "]")).SelectMany(line => ManyRows.Of(line.Trim().TrimEnd(','), type)));

    static void WriteBattles(string target)
    {
        var source = MatchSource.Parse(File.ReadAllText(Path.Combine(Repository.Root, "content", "battle", "match.json")));
        File.WriteAllBytes(Path.Combine(target, "MVGameLib.bin"), source.Config.Write());
        foreach (var (name, mode) in source.Modes)
            File.WriteAllText(Path.Combine(target, name + ".json"), mode);
    }
}

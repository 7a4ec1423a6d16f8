using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Data tables: an array with one row on each line, or a single record. Field and enum names are those of the schema, so a
/// misspelt one is found here and not in the game.
/// </summary>
sealed class TableStep : IContentStep
{
    /// <summary>Tables whose message is neither named like the file nor like the file and "Info".</summary>
    static readonly Dictionary<string, string> _otherNames = new()
    {
        ["actGroupBuyInfo"] = "GroupPayInfo",
        ["cumulateinfo"] = "CumulativeInfo",
        ["itemexchinfo"] = "ItemExchangeInfo",
        ["passportlvlawardinfo"] = "PassportLevelAwardInfo",
        ["returnRwdInfo"] = "ActReturnRewardInfo",
        ["steammaplanguageinfo"] = "SteamMapLanguage",
        ["steamreportinfo"] = "SteamRoport",
        ["tournamentaward"] = "TournamentAwardsInfo",
        ["tournamentgame"] = "TournamentGamesInfo",
    };

    /// <summary>The regional editions look for all tables in folders of their own.</summary>
    static readonly string[] _folders = ["", "vietnam/", "vietnam_lite/"];

    public void Plan(Build build)
    {
        foreach (var file in build.Sources.Under("tables", ".json"))
            build.Faults.Try(() =>
            {
                var table = new Table(file, MessageOf(file), build.Faults);
                build.Tables.Add(file.Name, table);
                AddFiles(build, file.Name, Key.Of("table 2", [file]), table.Message.ToByteArray);
            });
    }

    /// <summary>Wherever an edition looks for the table.</summary>
    public static void AddFiles(Build build, string name, string key, Func<byte[]> make)
    {
        foreach (var folder in _folders)
            build.Package.Add($"Config/resbin/{folder}{name}.bin", key, make);
    }

    static MessageDescriptor MessageOf(SourceFile file)
    {
        // A zone's file "<name>_<zone>" holds rows of the same table.
        var table = file.Name.Split('_')[0];
        var name = _otherNames.GetValueOrDefault(table, table);
        return Msg.ResReflection.Descriptor.MessageTypes.FirstOrDefault(message =>
                message.Name.Equals(name, StringComparison.OrdinalIgnoreCase)
                || message.Name.Equals(name + "Info", StringComparison.OrdinalIgnoreCase))
            ?? throw file.Fault(1, "MC201", $"the schema has no table '{table}'");
    }
}

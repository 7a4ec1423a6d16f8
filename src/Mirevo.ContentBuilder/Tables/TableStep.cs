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
    static readonly Dictionary<string, string> otherNames = new()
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

    /// <summary>The regional edition looks for all tables in a folder of its own.</summary>
    static readonly string[] folders = ["", "vietnam/"];

    public void Plan(Build build)
    {
        foreach (var file in build.Sources.Under("tables", ".json"))
            build.Faults.Try(() =>
            {
                var table = new Table(file, MessageOf(file), build.Faults);
                build.Tables.Add(file.Name, table);
                foreach (var folder in folders)
                    build.Package.Add($"Config/resbin/{folder}{file.Name}.bin", Key.Of("table 1", [file]), table.Message.ToByteArray);
            });
    }

    static MessageDescriptor MessageOf(SourceFile file)
    {
        // A zone's file "<name>_<zone>" holds rows of the same table.
        var table = file.Name.Split('_')[0];
        var name = otherNames.GetValueOrDefault(table, table);
        return Msg.ResReflection.Descriptor.MessageTypes.FirstOrDefault(message =>
                message.Name.Equals(name, StringComparison.OrdinalIgnoreCase) || message.Name.Equals(name + "Info", StringComparison.OrdinalIgnoreCase))
            ?? throw file.Fault(1, "MC201", $"the schema has no table '{table}'");
    }
}

using System.Collections;
using Google.Protobuf;

namespace Mirevo.ContentBuilder;

/// <summary>What tables name must exist: goods, texts and sprites.</summary>
sealed class ReferenceStep : IContentStep
{
    static readonly HashSet<string> texts =
    [
        "ItemData.Name", "ItemData.Desc", "ChessPlayerData.Name", "CupData.Name", "SeasonData.CondDesc", "LoadingRankData.LanguageId",
        "MeleeData.CondDesc", "MeleeData.Desc", "RankSeasonEvalData.Desc", "GenreData.Name", "GenreData.Desc", "GenreData.AdvantageList", "GenreData.WeaknessList",
    ];

    static readonly HashSet<string> sprites =
        ["ItemData.Icon", "ChessPlayerData.Icon", "CupData.Icon", "CupData.Icon2", "CupData.Icon3", "LoadingRankData.Icon", "LineUpData.Icon", "CountryData.CountryLog"];

    static readonly HashSet<string> goods = ["Award.Id", "Consume.Id", "ChessPlayerData.Skins", "PropData.Id"];

    public void Plan(Build build)
    {
        var known = build.Tables.TryGetValue("iteminfo", out var items) ? items.RowsOf<Msg.ItemData>().Select(item => item.Row.Id).ToHashSet() : [];
        foreach (var table in build.Tables.Values)
            foreach (var (row, line) in table.RowsOf<IMessage>()) Check(row, line);

        void Check(IMessage message, SourceLine line)
        {
            foreach (var field in message.Descriptor.Fields.InDeclarationOrder())
            {
                if (field.IsMap) continue;
                var name = $"{message.Descriptor.Name}.{field.Name}";
                var value = field.Accessor.GetValue(message);
                foreach (var single in value is IList list ? list : new[] { value })
                    if (single is IMessage inner) Check(inner, line);
                    else if (single is string { Length: > 0 } text) CheckText(name, text, line);
                    else if (goods.Contains(name) && single is uint id and > 0 && !known.Contains(id)) build.Faults.Add(line.Fault("MC211", $"{name}: there are no goods {id}").Fault);
            }
        }

        void CheckText(string name, string text, SourceLine line)
        {
            if (sprites.Contains(name) && !build.Sprites.ContainsKey(text)) build.Faults.Add(line.Fault("MC212", $"{name}: there is no sprite '{text}'").Fault);
            if (texts.Contains(name))
                foreach (var key in text.Split('|'))
                    if (build.Texts["English"].Find(key) is null) build.Faults.Add(line.Fault("MC213", $"{name}: there is no text '{key}'").Fault);
        }
    }
}

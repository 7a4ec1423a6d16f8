using System.Reflection;
using Mirevo.Client.Config;
using Mirevo.Client.UI;

namespace Mirevo.ContentBuilder;

/// <summary>Texts that the code of the game asks for must exist, and get a value for each of their places.</summary>
sealed class CodeTextStep(IEnumerable<Assembly> code) : IContentStep
{
    const string First = "English";

    static readonly HashSet<(Type, string)> _readers =
    [
        (typeof(Localization), nameof(Localization.GetText)), (typeof(Localization), nameof(Localization.GetNoRTLText)),
        (typeof(Localization), nameof(Localization.GetTextSimple)), (typeof(Localization), nameof(Localization.GetCfgText)),
        (typeof(Localization), nameof(Localization.GetFact)),
        (typeof(UIPopupTips), nameof(UIPopupTips.ShowLocalized)),
    ];

    /// <summary>Needs no sources, so it begins before other steps have read theirs.</summary>
    readonly Task<CodeCall[]> _calls = Task.Run(() => code.SelectMany(assembly => assembly.GetTypes())
        .AsParallel().AsOrdered().SelectMany(CodeScan.CallsIn).Where(AsksForText).ToArray());

    public void Plan(Build build)
    {
        var texts = build.Texts[First];
        foreach (var call in _calls.Result)
        {
            var key = (string)call.Arguments[0]!;
            if (texts.Find(key) is not { } text)
                build.Faults.AddMissing(texts.Fault("MC307", $"'{key}' is missing, which {call.Caller.DeclaringType!.Name} asks for"));
            else if (ValuesOf(call) < TextTable.PlacesIn(text))
                build.Faults.AddMissing(new(call.Fault("MC311", $"'{key}' gets {ValuesOf(call)} values here, too few for: {text}")));
        }
    }

    static bool AsksForText(CodeCall call) => call is { Arguments: [string { Length: > 0 }, ..], Called.DeclaringType: { } reader }
        && _readers.Contains((reader, call.Called.Name));

    /// <summary>How many the text gets. Null if that can't be seen, or if the caller lays them into the text by himself.</summary>
    static int? ValuesOf(CodeCall call) => call switch
    {
        { Arguments: [_, NewList values] } => values.Length,
        { Called.Name: nameof(Localization.GetFact) or nameof(UIPopupTips.ShowLocalized) } => 0,
        _ => null,
    };
}

using System.Reflection;
using Mirevo.Client.Config;
using Mirevo.Client.UI;

namespace Mirevo.ContentBuilder;

/// <summary>Texts that the code of the game asks for must exist.</summary>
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
    readonly Task<(Type Type, string Key)[]> _asked = Task.Run(() =>
        code.SelectMany(assembly => assembly.GetTypes()).AsParallel().AsOrdered().SelectMany(KeysIn).ToArray());

    public void Plan(Build build)
    {
        var texts = build.Texts[First];
        foreach (var (type, key) in _asked.Result)
            if (texts.Find(key) is null)
                build.Faults.AddMissing(texts.Fault("MC307", $"'{key}' is missing, which {type.Name} asks for"));
    }

    static IEnumerable<(Type Type, string Key)> KeysIn(Type type)
    {
        foreach (var (called, arguments) in CodeScan.CallsIn(type))
            if (arguments is [{ Length: > 0 } key, ..] && called.DeclaringType is { } reader && _readers.Contains((reader, called.Name)))
                yield return (type, key);
    }
}

using System.Text;
using System.Text.Json;
using Mirevo.BattleCore;

namespace Mirevo.ContentBuilder;

/// <summary>Pieces, skills, items and modes, out of one file.</summary>
sealed class MatchStep : IContentStep
{
    const string Source = "battle/match.json", Target = "Config/battleConfig/";

    public void Plan(Build build)
    {
        if (build.Sources.Find(Source) is not { } file) return;
        var match = Parse(file, build.Faults);
        build.Match = match;
        build.Package.Add(Target + "MVGameLib.bin", Key.Of("battle 1", [file]), match.Config.Write);
        foreach (var (name, mode) in match.Modes) build.Package.Add($"{Target}{name}.json", Key.Of("mode 1", name, mode), () => Encoding.UTF8.GetBytes(mode));
    }

    static MatchSource Parse(SourceFile file, FaultList faults)
    {
        try
        {
            var match = MatchSource.Parse(file.Text);
            foreach (var problem in ContentCheck.Problems(match)) faults.Add(file.Fault(1, "MC803", problem).Fault);
            return match;
        }
        catch (JsonException exception)
        {
            throw file.Fault((int)(exception.LineNumber ?? 0) + 1, "MC801", exception.Message);
        }
        catch (Exception exception) when (exception is InvalidDataException or InvalidOperationException or FormatException or NullReferenceException)
        {
            throw file.Fault(1, "MC801", exception.Message);
        }
    }
}

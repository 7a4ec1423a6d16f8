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
        if (build.Sources.Find(Source) is not { } file)
            return;
        var match = Parse(file, build.Faults);
        build.Match = match;
        build.Package.Add(Target + "MVGameLib.bin", Key.Of("battle 1", [file]), match.Config.Write);
        foreach (var (name, mode) in match.Modes)
            build.Package.Add($"{Target}{name}.json", Key.Of("mode 1", name, mode), () => Encoding.UTF8.GetBytes(mode));
    }

    /// <param name="row">Its id, or the name of a mode.</param>
    public static SourceLine PlaceOf(SourceTree sources, string row) => PlaceOf(sources.Find(Source)!, row);

    /// <summary>Rows of further stars are made from the first one.</summary>
    static SourceLine PlaceOf(SourceFile file, string row)
    {
        string[] forms = [$"\"id\": {row},", $"\"id\": {row[..^1]}1,", $"\"{row}\":"];
        return new SourceLine(file, file.LineOf(Array.Find(forms, file.Text.Contains) ?? ""), "");
    }

    static MatchSource Parse(SourceFile file, FaultList faults)
    {
        try
        {
            var match = MatchSource.Parse(file.Text);
            foreach (var problem in ContentCheck.Problems(match))
                faults.Add(PlaceOf(file, problem[..problem.IndexOf(':')]).Fault("MC803", problem).Fault);
            return match;
        }
        catch (JsonException exception)
        {
            throw file.Fault((int)(exception.LineNumber ?? 0) + 1, "MC801", exception.Message);
        }
        catch (Exception exception) when (exception is InvalidDataException or InvalidOperationException or FormatException
            or NullReferenceException)
            {
                throw file.Fault(1, "MC801", exception.Message);
            }
    }
}

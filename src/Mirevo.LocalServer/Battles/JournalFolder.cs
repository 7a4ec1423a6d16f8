using System.Globalization;
using System.Security.Cryptography;
using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>The journals of the running matches.</summary>
sealed class JournalFolder(BattleData data, ServerOptions options)
{
    readonly string folder = Path.Combine(options.DataFolder, "matches");
    readonly Lazy<string> stamp = new(() =>
        Convert.ToHexString(SHA256.HashData([.. data.Stamp, .. typeof(MatchHost).Module.ModuleVersionId.ToByteArray()])));

    /// <returns>Null if nothing can be written: the match takes place all the same.</returns>
    public MatchJournal? Begin(MatchOpening opening)
    {
        opening.Stamp = stamp.Value;
        try
        {
            Directory.CreateDirectory(folder);
            var file = File.Create(PathOf(opening.Id));
            opening.WriteDelimitedTo(file);
            file.Flush();
            return new MatchJournal(file, [], options.Log);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            options.Log($"Match {opening.Id} has no journal and would be lost if the server ended: {error.Message}");
            return null;
        }
    }

    public bool Has(ulong id) => File.Exists(PathOf(id));

    /// <summary>Opens the journal of a match that the end of the server has cut off, to go on with it.</summary>
    /// <returns>False if there is none, or none that can be used. Such a file is deleted: the match counts for nobody.</returns>
    public bool TryOpen(ulong id, out MatchOpening opening, out MatchJournal journal)
    {
        (opening, journal) = (null!, null!);
        var path = PathOf(id);
        if (!File.Exists(path))
            return false;
        FileStream? file = null;
        try
        {
            file = File.Open(path, FileMode.Open, FileAccess.ReadWrite);
            opening = MatchOpening.Parser.ParseDelimitedFrom(file);
            if (opening.Stamp == stamp.Value && opening.Id == id)
            {
                journal = new MatchJournal(file, ReadEntries(file), options.Log);
                return true;
            }
            options.Log($"Match {id} can't go on: the rules have changed since.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            options.Log($"Match {id} can't go on: {error.Message}");
        }
        file?.Dispose();
        MatchFile.Delete(path, options.Log);
        return false;
    }

    /// <summary>Up to the first that is cut off or damaged. New ones take its place.</summary>
    static List<MatchEntry> ReadEntries(FileStream file)
    {
        var entries = new List<MatchEntry>();
        var end = file.Position;
        try
        {
            while (end < file.Length)
            {
                var entry = MatchEntry.Parser.ParseDelimitedFrom(file);
                if (entry.Step < (entries.Count == 0 ? 0 : entries[^1].Step))
                    break;
                entries.Add(entry);
                end = file.Position;
            }
        }
        catch (InvalidProtocolBufferException) { }
        file.SetLength(end);
        file.Position = end;
        return entries;
    }

    string PathOf(ulong id) => Path.Combine(folder, id.ToString(CultureInfo.InvariantCulture) + ".match");
}

using System.Globalization;
using System.Security.Cryptography;
using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>The journals of the running matches.</summary>
sealed class JournalFolder(BattleData data, ServerOptions options)
{
    /// <summary>Whoever hasn't come back to a match after so many days won't. It is lost then, and counts for nobody.</summary>
    const int Patience = 7;

    readonly string _folder = Path.Combine(options.DataFolder, "matches");
    readonly Lazy<string> _stamp = new(() =>
        Convert.ToHexString(SHA256.HashData([.. data.Stamp, .. typeof(MatchHost).Module.ModuleVersionId.ToByteArray()])));

    /// <returns>Null if nothing can be written: the match takes place all the same.</returns>
    public MatchJournal? Begin(MatchOpening opening)
    {
        opening.Stamp = _stamp.Value;
        try
        {
            Directory.CreateDirectory(_folder);
            var file = File.Create(PathOf(opening.Id));
            RecordFile.Write(file, opening);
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

    /// <summary>One that can be watched by this number, and waits for its players.</summary>
    public bool HasWatched(ulong watchId) => Waiting().Any(match => match.WatchId == watchId);

    /// <summary>At the server's start.</summary>
    /// <param name="lastLogin">Of a player, in Unix seconds: a match that was gone on with yesterday waits again.</param>
    public void DeleteOld(Func<string, long> lastLogin)
    {
        var latest = options.Clock.GetUtcNow().AddDays(-Patience).ToUnixTimeSeconds();
        foreach (var match in Waiting().Where(match => match.Created < latest
            && match.Players.All(player => lastLogin(player.Id) < latest)).ToList())
            Delete(match.Id);
    }

    /// <summary>The match is over, or was called off.</summary>
    public void Delete(ulong id) => RecordFile.Delete(PathOf(id), options.Log);

    /// <summary>Keeps a journal that can't be played, for whoever looks for the reason. The match counts for nobody.</summary>
    public void SetAside(ulong id)
    {
        try
        {
            File.Move(PathOf(id), Path.Combine(_folder, "unplayable"), overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            options.Log($"{PathOf(id)} can't be set aside: {error.Message}");
        }
    }

    /// <summary>Opens the journal of a match that the end of the server has cut off, to go on with it.</summary>
    /// <returns>False if it can't be used.</returns>
    public bool TryOpen(ulong id, out MatchOpening opening, out MatchJournal journal)
    {
        (opening, journal) = (null!, null!);
        FileStream? file = null;
        try
        {
            file = File.Open(PathOf(id), FileMode.Open, FileAccess.ReadWrite);
            opening = RecordFile.Read<MatchOpening>(file);
            if (opening.Stamp == _stamp.Value && opening.Id == id)
            {
                journal = new MatchJournal(file, ReadEntries(file), options.Log);
                return true;
            }
            options.Log($"Match {id} can't go on: the rules have changed since.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            options.Log($"Match {id} can't go on: {error.Message}");
        }
        file?.Dispose();
        return false;
    }

    /// <summary>Those that nobody plays, and somebody could.</summary>
    IEnumerable<MatchOpening> Waiting()
    {
        foreach (var path in Directory.Exists(_folder) ? Directory.EnumerateFiles(_folder, "*.match") : [])
        {
            MatchOpening opening;
            try
            {
                using var file = File.OpenRead(path);
                opening = RecordFile.Read<MatchOpening>(file);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
            {
                continue;
            }
            yield return opening;
        }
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
                var entry = RecordFile.Read<MatchEntry>(file);
                if (entry.Step < (entries.Count == 0 ? 0 : entries[^1].Step))
                    break;
                entries.Add(entry);
                end = file.Position;
            }
        }
        catch (InvalidDataException) { }
        file.SetLength(end);
        file.Position = end;
        return entries;
    }

    string PathOf(ulong id) => Path.Combine(_folder, id.ToString(CultureInfo.InvariantCulture) + ".match");
}

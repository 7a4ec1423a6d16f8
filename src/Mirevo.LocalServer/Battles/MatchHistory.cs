namespace Mirevo.LocalServer.Battles;

/// <summary>Keeps how the latest matches ended. The client fetches a match when the player opens it.</summary>
sealed class MatchHistory(ServerOptions options)
{
    readonly string _folder = FolderOf(options);

    public static string FolderOf(ServerOptions options) => Path.Combine(options.DataFolder, "history");

    public void Add(Account account, BattleRoom room, CSDTPvpCampResult result)
    {
        var number = room.NumberOf(account.Id);
        var match = new PvpHistoryData
        {
            PvpId = number,
            CreateTime = room.Created.ToUnixTimeSeconds(), // the client lists them in the order in which they began
            Mode = room.Mode,
            MeleeRule = room.Kind.MeleeRule,
            CustomSubMode = room.Kind.SubMode,
            TournamentId = room.Kind.Cup,
            CampResult = result,
        };
        var name = $"{account.Id}_{number}.bin";
        try
        {
            Directory.CreateDirectory(_folder);
            File.WriteAllBytes(Path.Combine(_folder, name), match.ToByteArray());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            options.Log($"Match {room.Id} is missing in the history of {account.Name}: {error.Message}");
            return;
        }

        var dropped = new List<string>();
        account.Change(() =>
        {
            var extra = account.Save.Extra;
            extra.HistoryPvp[number] = name;
            foreach (var (id, old) in extra.HistoryPvp.OrderByDescending(entry => entry.Key).Skip((int)extra.HistoryPvpShowLimit).ToList())
            {
                extra.HistoryPvp.Remove(id);
                dropped.Add(old);
            }
            return RESULT.Success;
        });
        Delete(dropped);
        account.Notify(CSMsgID.NtfNewPvpHistory, new CSNtfPvpHistory { PvpId = number, Path = name });
    }

    /// <param name="matches">Names of their files.</param>
    public void Delete(IEnumerable<string> matches)
    {
        foreach (var name in matches)
            RecordFile.Delete(Path.Combine(_folder, name), options.Log);
    }
}

/*
 * Stamps each line with the time, queues it and sends it at once to the accounts that haven't
 * blocked its speaker. Both ways of saying something end in Publish, while For gives later readers
 * the kept lines. Blocks are looked up at each reading, so a new one also hides older lines.
 */
namespace Mirevo.LocalServer.Talk;

/// <summary>What everybody can read. Keeps the latest lines for those who come later.</summary>
sealed class WorldChat(AccountList accounts, TimeProvider clock)
{
    const int KeptLines = 50;

    /// <summary>Who said it, and what. Lines of the cast are in each reader's language.</summary>
    readonly Queue<(CSDTWorldChat Line, CastLine? Words)> _lines = [];

    public void Say(CSDTPlayerBaseInfo speaker, CSReqWorldChat request) => Publish(new CSDTWorldChat
    {
        BaseInfo = People.Brief(speaker),
        Content = request.Content,
        EmotionId = request.Emotion,
        WorldChatType = request.WorldChatType,
        SourceType = request.SourceType,
    }, null);

    public void Say(CSDTPlayerBaseInfo speaker, CastLine words) => Publish(new CSDTWorldChat { BaseInfo = People.Brief(speaker) }, words);

    /// <summary>Oldest first.</summary>
    public IEnumerable<CSDTWorldChat> For(Account reader) =>
        _lines.Where(line => !reader.Save.Blocked.ContainsKey(line.Line.BaseInfo.Id))
            .Select(line => Translate(line.Line, line.Words, reader));

    void Publish(CSDTWorldChat line, CastLine? words)
    {
        line.Timestamp = Calendar.Now(clock);
        _lines.Enqueue((line, words));
        // One line is added per call, so removing one is enough: the 51st pushes out the first.
        if (_lines.Count > KeptLines)
            _lines.Dequeue();
        foreach (var account in accounts.All.Where(account => !account.Save.Blocked.ContainsKey(line.BaseInfo.Id)))
            account.NotifyChat(CSMsgID.NtfWorldChat, new CSNtfWorldChat { WorldChat = Translate(line, words, account) });
    }

    static CSDTWorldChat Translate(CSDTWorldChat line, CastLine? words, Account reader)
    {
        if (words == null)
            return line;
        // The queue keeps this object for later readers, so one reader's language goes into a
        // copy.
        var translated = line.Clone();
        translated.Content = words.To(reader);
        return translated;
    }
}

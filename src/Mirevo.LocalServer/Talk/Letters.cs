namespace Mirevo.LocalServer.Talk;

/// <summary>
/// Private messages. Each is kept until the connection that has brought it still lives some seconds later; else it comes again with the
/// next one.
/// </summary>
sealed class Letters(ServerThread thread, TimeProvider clock)
{
    const int MostWaiting = 100, MostOfOne = 20, MostAddressed = 100;
    static readonly TimeSpan _doubt = TimeSpan.FromSeconds(3);

    /// <summary>Players who may not have got what was sent to them, by which connection, and the time stamp of the latest.</summary>
    readonly Dictionary<Account, (Link Link, long Time)> _sent = [];

    /// <summary>
    /// Of this second and later ones. Clients know a line that comes again by its time stamp, so of two that are alike the second bears a
    /// later one, and what the same player says next isn't earlier: they sort by it.
    /// </summary>
    readonly HashSet<CSNtfChat> _latest = [];

    /// <summary>Drops it without a word if the receiver doesn't want it. Call it inside a change of the sender's account.</summary>
    public void Send(Account sender, Account receiver, CSReqChat request)
    {
        NoteAddressed(sender.Save.Addressed, receiver.Id);
        var isGreeting = request.PriType == PriChatType.FollowNtf && AreFriends(sender, receiver); // each reads it in the own language
        if (!receiver.Save.Blocked.ContainsKey(sender.Id)
            && (!receiver.Save.Extra.ChatShielding || AreFriends(sender, receiver) || receiver.Save.Addressed.Contains(sender.Id)))
            Deliver(receiver, new CSNtfChat
            {
                SenderId = sender.Id,
                RecverId = receiver.Id,
                Content = isGreeting ? Texts.Key("Friend_EachFriendSuccess", sender.Save.UsrName) : request.Content,
                NeedLocalize = isGreeting,
                EmotionId = request.EmotionId,
                SourceType = request.SourceType,
                Timestamp = Calendar.Now(clock),
            });
    }

    public void Send(CastMember sender, Account receiver, CastLine words)
    {
        if (!receiver.Save.Blocked.ContainsKey(sender.Id))
            Deliver(receiver,
                new CSNtfChat { SenderId = sender.Id, RecverId = receiver.Id, Content = words.To(receiver),
                    Timestamp = Calendar.Now(clock) });
    }

    /// <summary>After all that the login brings: without the list of friends the client would take the senders for strangers.</summary>
    public void Bring(Account account) => thread.Post(() =>
    {
        foreach (var letter in account.Save.Letters)
            Carry(account, letter);
    });

    /// <summary>Forgets what has arrived. Called every second.</summary>
    public void Tick()
    {
        _latest.RemoveWhere(line => line.Timestamp < Calendar.Now(clock));
        foreach (var (account, (link, time)) in _sent.ToList())
            if (link != account.Lobby && link != account.Chat)
            {
                _sent.Remove(account);
                Bring(account);
            }
            else if (clock.GetElapsedTime(time, link.LastMessage) >= _doubt)
            {
                _sent.Remove(account);
                account.Change(() =>
                {
                    account.Save.Letters.Clear();
                    return RESULT.Success;
                });
            }
    }

    /// <summary>Whoever was written to may answer.</summary>
    static void NoteAddressed(IList<string> addressed, string receiver)
    {
        addressed.Remove(receiver);
        addressed.Add(receiver);
        if (addressed.Count > MostAddressed)
            addressed.RemoveAt(0);
    }

    void Deliver(Account receiver, CSNtfChat letter)
    {
        letter.Timestamp = _latest.Where(line => line.SenderId == letter.SenderId && line.RecverId == letter.RecverId)
            .Select(static line => line.Timestamp).Append(letter.Timestamp).Max();
        while (!_latest.Add(letter))
            letter.Timestamp++;
        receiver.Change(() =>
        {
            receiver.Save.Letters.Add(letter);
            FairShare.Trim(receiver.Save.Letters, static other => other.SenderId, MostWaiting, MostOfOne);
            return RESULT.Success;
        });
        Carry(receiver, letter);
    }

    void Carry(Account receiver, CSNtfChat letter)
    {
        if ((receiver.Chat ?? receiver.Lobby) is not { } link)
            return;
        _sent[receiver] = (link, clock.GetTimestamp());
        link.Notify(CSMsgID.NtfChat, letter);
    }

    static bool AreFriends(Account one, Account other) => one.Save.Follows.ContainsKey(other.Id) && other.Save.Follows.ContainsKey(one.Id);
}

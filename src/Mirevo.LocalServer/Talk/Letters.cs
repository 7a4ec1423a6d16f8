namespace Mirevo.LocalServer.Talk;

/// <summary>Private messages. Those to somebody who is away wait for the next login.</summary>
sealed class Letters(ServerThread thread, TimeProvider clock)
{
    const int MostWaiting = 100, MostOfOne = 20, MostAddressed = 100;

    /// <summary>Players who have been sent what waited, and by which connection. It may have been lost on the way.</summary>
    readonly Dictionary<Account, Link> brought = [];

    /// <summary>Drops it without a word if the receiver doesn't want it. Call it inside a change of the sender's account.</summary>
    public void Send(Account sender, Account receiver, CSReqChat request)
    {
        NoteAddressed(sender.Save.Addressed, receiver.Id);
        if (!receiver.Save.Blocked.ContainsKey(sender.Id)
            && (!receiver.Save.Extra.ChatShielding || AreFriends(sender, receiver) || receiver.Save.Addressed.Contains(sender.Id)))
            Deliver(receiver, new CSNtfChat
            {
                SenderId = sender.Id,
                RecverId = receiver.Id,
                Content = request.Content,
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
        if (account.Lobby == null || account.Save.Letters.Count == 0)
            return;
        brought[account] = account.Lobby;
        foreach (var letter in account.Save.Letters)
            account.NotifyChat(CSMsgID.NtfChat, letter);
    });

    /// <summary>The player goes on playing, so they have arrived. Call it inside a change of the account.</summary>
    public void Forget(Account account)
    {
        if (brought.Remove(account, out var link) && link == account.Lobby)
            account.Save.Letters.Clear();
    }

    /// <summary>Whoever was written to may answer.</summary>
    static void NoteAddressed(IList<string> addressed, string receiver)
    {
        addressed.Remove(receiver);
        addressed.Add(receiver);
        if (addressed.Count > MostAddressed)
            addressed.RemoveAt(0);
    }

    static void Deliver(Account receiver, CSNtfChat letter)
    {
        if (receiver.Lobby != null)
            receiver.NotifyChat(CSMsgID.NtfChat, letter);
        else
            receiver.Change(() =>
            {
                // Whoever writes most loses the oldest, so that nobody pushes out the lines of others.
                var letters = receiver.Save.Letters;
                letters.Add(letter);
                var most = letters.GroupBy(static other => other.SenderId).MaxBy(static sender => sender.Count())!;
                if (letters.Count > MostWaiting || most.Count() > MostOfOne)
                    letters.Remove(most.First());
                return RESULT.Success;
            });
    }

    static bool AreFriends(Account one, Account other) => one.Save.Follows.ContainsKey(other.Id) && other.Save.Follows.ContainsKey(one.Id);
}

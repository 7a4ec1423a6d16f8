namespace Mirevo.LocalServer.Talk;

/// <summary>Private messages. Those to somebody who is away wait for the next login.</summary>
sealed class Letters(ServerThread thread, TimeProvider clock)
{
    const int MostWaiting = 50;

    /// <summary>Drops it without a word if the receiver doesn't want it.</summary>
    public void Send(Account sender, Account receiver, CSReqChat request)
    {
        if (!receiver.Save.Blocked.ContainsKey(sender.Id) && (!receiver.Save.Extra.ChatShielding || AreFriends(sender, receiver)))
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
        var waiting = account.Save.Letters.ToList();
        account.Change(() =>
        {
            account.Save.Letters.Clear();
            return RESULT.Success;
        });
        foreach (var letter in waiting)
            account.NotifyChat(CSMsgID.NtfChat, letter);
    });

    static void Deliver(Account receiver, CSNtfChat letter)
    {
        if (receiver.Lobby != null)
            receiver.NotifyChat(CSMsgID.NtfChat, letter);
        else
            receiver.Change(() =>
            {
                if (receiver.Save.Letters.Count == MostWaiting)
                    receiver.Save.Letters.RemoveAt(0);
                receiver.Save.Letters.Add(letter);
                return RESULT.Success;
            });
    }

    static bool AreFriends(Account one, Account other) => one.Save.Follows.ContainsKey(other.Id) && other.Save.Follows.ContainsKey(one.Id);
}

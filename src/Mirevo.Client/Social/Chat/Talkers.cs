namespace Mirevo.Client.Social;

/// <summary>With whom the player talks, or could: everybody with a talk, and whom the player follows and who is there.</summary>
sealed class Talkers
{
    readonly List<ChatState> _all = [];

    /// <summary>The talkers, or the state of one, have changed.</summary>
    public readonly Signal Changed = new();

    /// <summary>The talk that is open; null for none.</summary>
    public ChatState? Open => _all.Find(static talker => talker.IsTalking);

    public bool HasNews => _all.Exists(static talker => talker.IsNew);

    /// <returns>The live list, in order.</returns>
    public List<ChatState> Sorted()
    {
        foreach (var id in FriendsDataMgr.Instance.GetFriendIdsByType(FRIENDTYPE.Follow))
            if (!_all.Exists(talker => talker.UserId == id) && PlayerInfoManager.Instance.GetPlayerInfo(id) is { } player
                && player.Status != PLAYERSTATUS.Offline)
                Of(id);
        _all.Sort(static (one, other) => other.Sort.CompareTo(one.Sort));
        return _all;
    }

    /// <summary>Opens a talk, also with somebody new.</summary>
    public void TalkTo(string userId)
    {
        if (userId == "")
            return;
        var chosen = Of(userId);
        foreach (var talker in _all)
            talker.IsTalking = talker == chosen;
        chosen.MsgCount = 0;
        Changed.Invoke();
    }

    public ChatState Of(string userId)
    {
        if (_all.Find(talker => talker.UserId == userId) is { } known)
            return known;
        var talker = new ChatState(userId);
        _all.Add(talker);
        return talker;
    }

    public void NoteNews(string userId)
    {
        var talker = Of(userId);
        talker.LastSendTime = Math.Max(1, (long)Time.Real);
        if (!talker.IsTalking)
            talker.MsgCount++;
    }

    public void Remove(string userId)
    {
        Of(userId).MsgCount = 0;
        _all.RemoveAll(talker => talker.UserId == userId);
        Changed.Invoke();
    }

    public void Clear()
    {
        _all.Clear();
        Changed.Invoke();
    }
}

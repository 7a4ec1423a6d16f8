namespace Mirevo.Client.Social;

/// <summary>With whom the player talks, or could: everybody with a talk, and whom the player follows and who is there.</summary>
public partial class ChatMgr
{
    readonly List<ChatState> _talkers = [];

    /// <summary>The talkers, or the state of one, have changed.</summary>
    public readonly Signal ChatStateDlg = new();

    /// <summary>The talk that is open; null for none.</summary>
    public ChatState? GetPrivateCurrentTalker() => _talkers.Find(static talker => talker.IsTalking);

    /// <summary>With whom the player wrote last, also before the program was started; empty for nobody.</summary>
    public string LatestTalker => _history?.Lines is [.., var last] ? _history.PartnerIn(last) : "";

    /// <summary>Opens a talk, also with somebody new.</summary>
    public void SetPrivateTo(string userId)
    {
        if (userId == "")
            return;
        var chosen = TalkerOf(userId);
        foreach (var talker in _talkers)
            talker.IsTalking = talker == chosen;
        chosen.MsgCount = 0;
        ChatStateDlg.Invoke();
    }

    public void ClearCurPrivateTalker() => GetPrivateCurrentTalker()?.IsTalking = false;

    /// <returns>The live list, in order.</returns>
    public List<ChatState> GetPrivateTalkerList()
    {
        foreach (var id in FriendsDataMgr.Instance.GetFriendIdsByType(FRIENDTYPE.Follow))
            if (!_talkers.Exists(talker => talker.UserId == id) && PlayerInfoManager.Instance.GetPlayerInfo(id) is { } player
                && player.Status != PLAYERSTATUS.Offline)
                TalkerOf(id);
        _talkers.Sort(static (one, other) => other.Sort.CompareTo(one.Sort));
        return _talkers;
    }

    /// <summary>Deletes a talk, here and in its file.</summary>
    public void DelTalker(string userId)
    {
        TalkerOf(userId).MsgCount = 0;
        _talkers.RemoveAll(talker => talker.UserId == userId);
        _privateMsgDict.Remove(userId);
        _lastShowTimes.Remove("@" + userId);
        _history?.Forget(userId);
        RemoveMatchDatas(latest => latest.ChatType == CHATTYPE.Personal
            && (latest.MsgData.UserId == userId || latest.MsgData.ReceiverId == userId));
        ChatStateDlg.Invoke();
    }

    ChatState TalkerOf(string userId)
    {
        if (_talkers.Find(talker => talker.UserId == userId) is { } known)
            return known;
        var talker = new ChatState(userId);
        _talkers.Add(talker);
        return talker;
    }

    void NoteNews(string userId)
    {
        var talker = TalkerOf(userId);
        talker.LastSendTime = Math.Max(1, (long)Time.Real);
        if (!talker.IsTalking)
            talker.MsgCount++;
    }
}

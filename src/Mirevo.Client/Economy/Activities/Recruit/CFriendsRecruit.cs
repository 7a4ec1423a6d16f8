namespace Mirevo.Client.Economy;

/// <summary>Players bring others into the game. Both have tasks, and what newcomers play counts for who has brought them.</summary>
public partial class CFriendsRecruit : TaskActivity
{
    readonly OrderedDictionary<string, CSDTRecruitPlayer> _players = [];

    /// <summary>They play on a console only, so nobody can play with them from here.</summary>
    readonly HashSet<string> _unreachable = [];

    /// <summary>Somebody has brought the player into the game.</summary>
    public bool IsByRecruit { get; private set; }

    public override int ATType => ActivityType.FriendsRecruit;
    public override uint AttachType => AttachTab.UIHallFriendsRecruit;

    public override bool OpenUI() => IsOpen && base.OpenUI();

    public override bool CheckRedPoint() => GetRecruitedRedPoint() || GetByRecruitedRedPoint();

    /// <param name="isCan">Those who can still be recruited; else those who were.</param>
    public List<FriendsRecruitInfo> GetRecruitPlayer(bool isCan) =>
        [.. _players.Where(player => player.Value.Status != PlayerRecruitStatus.RecruitSuccess == isCan)
            .Select(player => new FriendsRecruitInfo(player.Key, player.Value, this))];

    /// <summary>First those with a waiting award.</summary>
    /// <param name="isRecruit">The tasks of who recruits. Their rows are those without the mark.</param>
    public List<TaskInfo> GetTasksInfo(bool isRecruit) =>
        [.. Tasks.Where(task => task.BaseData.IsRecruiter != isRecruit).OrderBy(static task => task.SortVal)];

    public bool GetRecruitedRedPoint() =>
        _players.Values.Any(static player => player.Status == PlayerRecruitStatus.RecruitSuccess)
        && GetTasksInfo(isRecruit: true).Exists(IsWaiting);

    public bool GetByRecruitedRedPoint() => IsByRecruit && GetTasksInfo(isRecruit: false).Exists(IsWaiting);

    public void AddPsOnlyPlayer(string playerId)
    {
        if (!_unreachable.Add(playerId))
            return;
        _players.Remove(playerId);
        ActivityManager.Instance.UpdateDataChgDlg();
    }

    public void ReqRecruitInvitePlayer(string playerId) =>
        Hall.Ask(new CSReqRecruitInvitePlayer { GroupId = GroupId, PlayerId = playerId }, () =>
        {
            Mark(playerId, PlayerRecruitStatus.RecruitInvite);
            UIPopupFiendsRecruit.ShowUI(this, isSucceed: true);
        }, refused: reply =>
    {
        Refusals.Show(reply.ErrCode);
        if (reply.ErrCode == RESULT.RecruitPlayerRecruit)
            Mark(playerId, PlayerRecruitStatus.RecruitInvalid);
    });

    /// <summary>The player tells who has brought him into the game.</summary>
    /// <param name="ended">Called whatever the server says.</param>
    public void ReqRecruitBindIn(string playerId, Action ended) =>
        Hall.Ask(new CSReqRecruitBindInviter { GroupId = GroupId, PlayerId = playerId }, () =>
        {
            IsByRecruit = true;
            UIPopupTips.ShowLocalized("Activity_Recruit_Tips_2");
            ActivityManager.Instance.UpdateDataChgDlg();
        }, ended: _ => ended());

    void Mark(string playerId, PlayerRecruitStatus status)
    {
        _players.GetValueOrDefault(playerId)?.Status = status;
        ActivityManager.Instance.UpdateDataChgDlg();
    }
}

/// <summary>Somebody who can be recruited, or was.</summary>
public sealed record FriendsRecruitInfo(string PlayerId, CSDTRecruitPlayer State, CFriendsRecruit Activity);

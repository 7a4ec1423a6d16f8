/*
 * Brings what the server says about recruits into _players. Take rebuilds the whole list from the
 * activity's JSON record, while the three messages change single entries and then announce the
 * change. All of them go through ChangePlayers, which keeps out those who can't be reached from
 * here.
 */
using System.Text.Json.Nodes;

namespace Mirevo.Client.Economy;

public partial class CFriendsRecruit
{
    protected override void Take(CSDTActivityGroup own)
    {
        base.Take(own);
        state = State.Open;
        // Without a record the known players and IsByRecruit stay as they are. A record that can't
        // be read, however, leaves no players and IsByRecruit false.
        if (own.Record is not { } record)
            return;
        _players.Clear();
        var json = record.Read();
        IsByRecruit = json?["Inviter"]?.ToString() is { Length: > 0 };
        foreach (var (id, player) in json?["Players"] as JsonObject ?? [])
            if (player is JsonObject values)
                ChangePlayers(id, (uint)values.Number("BattleCount"), (PlayerRecruitStatus)values.Number("Status"));
    }

    void ChangePlayers(string id, uint battles, PlayerRecruitStatus status)
    {
        if (_unreachable.Contains(id))
            return;
        // A known entry is changed in place. It keeps its position in the list, and each
        // FriendsRecruitInfo that holds it sees the new values.
        if (!_players.TryGetValue(id, out var player))
            _players.Add(id, player = new());
        (player.BattleCount, player.Status) = (battles, status);
    }

    [CsTcpMsgCallback(CSMsgID.NtfRecruitInfo)]
    void NtfRecruitInfo(CSNtfRecruitInfo news)
    {
        if (news.Recruit is not { } recruit || news.GroupId != GroupId)
            return;
        foreach (var (id, player) in recruit.Players)
            ChangePlayers(id, player.BattleCount, player.Status);
        ActivityManager.Instance.UpdateDataChgDlg();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRecruitPlayer)]
    void NtfRecruitPlayer(CSNtfRecruitPlayer news)
    {
        if (news.Info is not { } player || news.GroupId != GroupId)
            return;
        ChangePlayers(news.PlayerId, player.BattleCount, player.Status);
        ActivityManager.Instance.UpdateDataChgDlg();
    }

    [CsTcpMsgCallback(CSMsgID.NtfRecruitPlayerBattle)]
    void NtfRecruitPlayerBattle(CSNtfRecruitPlayerBattle news)
    {
        if (news.GroupId != GroupId)
            return;
        // This message has no status; a battle that is reported here counts as proof of a
        // successful recruitment.
        ChangePlayers(news.PlayerId, news.BattleCount, PlayerRecruitStatus.RecruitSuccess);
        ActivityManager.Instance.UpdateDataChgDlg();
    }
}
